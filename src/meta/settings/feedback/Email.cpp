/*
 * Builds a mailto address and has the system open it. Subject and text are encoded, so an
 * ampersand or line break in them cannot split the query.
 */
#include "meta/settings/feedback/Email.h"

#include "engine/data/http/Address.h"
#include "sdk/system/SystemActions.h"

namespace meta {

using engine::UrlEncode;

void Email::Send(sdk::ISystemActions& system) const {
    system.OpenAddress("mailto:" + Receiver + "?subject=" + UrlEncode(Subject) +
                       "&body=" + UrlEncode(Message));
}

}  // namespace meta
