/*
 * Declares the interface that ties a user id to crash reports.
 */
#pragma once

#include <string>

namespace sdk {

class ICrashlytics {
public:
    virtual ~ICrashlytics() = default;
    virtual void SetUserId(const std::string& id) = 0;
};

}  // namespace sdk
