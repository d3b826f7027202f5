#include "data/files/LocalFileNameProvider.h"

#include "engine/base/Crypto.h"
#include "engine/data/http/Address.h"

namespace data {

std::string LocalFileNameProvider::GetFileName(const std::string& source) const {
    if (engine::Address::IsWellFormed(source)) return engine::Md5Hex(source);
    return IsStreamingAsset(source) ? source.substr(1) : source;
}

}  // namespace data
