#pragma once

#include <functional>
#include <map>

#include "sdk/cloud/CloudFile.h"
#include "sdk/cloud/CloudRules.h"

namespace sdk {

// One attempt at a transaction. Its function runs on the main thread, which must not wait for the file. So it
// works on copies, and is broken off and run again whenever it asks for a document that is not fetched yet.
class CloudTransaction final : public ICloudTransaction {
public:
    explicit CloudTransaction(CloudRules rules) : _rules(std::move(rules)) {}

    // Returns the path of the document that must be fetched first, or nothing when the function ran to its
    // end.
    std::optional<std::string> Run(const std::function<void(ICloudTransaction&)>& function);
    void AddFetched(const std::string& path, CloudVersion version) { _fetched[path] = std::move(version); }
    // Returns false, and stores nothing, if somebody has changed one of the fetched documents since.
    bool Commit(CloudFile& file) const;

    CloudDocument Get(const std::string& path) override;
    void Update(const std::string& path, const CloudValue::Map& fields) override;

private:
    // This is not a `std::exception`, so that the function's own handlers let it pass.
    struct NotFetched {
        std::string path;
    };

    CloudRules _rules;
    std::map<std::string, CloudVersion> _fetched;
    std::map<std::string, CloudDocument> _updated;
};

}  // namespace sdk
