/*
 * Builds log messages and writes them in pieces when they are too long for one line. CreateLog
 * hands out a builder only while the switch is on; the builder collects tag and text and gives
 * itself back to the manager, which looks up the category, adds its tag and splits the result.
 */
#include "core/logging/LoggerManager.h"

#include <fmt/format.h>

#include "core/logging/LoggerConfig.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Log.h"

namespace core {

using namespace engine;

namespace {

// Phones cut off longer lines.
constexpr int MaxSizeOnePart = 789;

// Cuts by characters, not bytes: 800 ASCII characters give parts of 789 and 11. An empty text
// gives no parts. The parts point into the text, which must outlive them.
std::vector<std::string_view> GetPartsLog(std::string_view text) {
    std::vector<std::string_view> parts;
    std::size_t begin = 0;
    int length = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // In UTF-8 a byte of the form 10xxxxxx continues a character, so no cut may come before
        // it.
        const bool beginsCharacter = (static_cast<unsigned char>(text[i]) & 0xC0) != 0x80;
        if (!beginsCharacter || length++ < MaxSizeOnePart) continue;
        parts.push_back(text.substr(begin, i - begin));
        begin = i;
        // The character at this position already belongs to the new part.
        length = 1;
    }
    if (begin < text.size()) parts.push_back(text.substr(begin));
    return parts;
}

}  // namespace

// Refers to its manager and must not outlive it.
class LoggerManager::LogBuilder final : public ILogBuilder {
public:
    explicit LogBuilder(const LoggerManager& loggerManager) : _loggerManager(loggerManager) {}

    ILogBuilder& WithTag(std::string_view tag) override {
        Tag = tag;
        return *this;
    }
    ILogBuilder& Append(const FormatValue& value) override {
        Text += value.ToText();
        return *this;
    }
    void Log() override { _loggerManager.Log(*this); }

    std::string Tag;
    std::string Text;

private:
    const LoggerManager& _loggerManager;
};

LoggerManager::LoggerManager(const LoggerConfig& config, data::IDatabase& database) : _loggerConfig(config) {
    auto& isOn = database.Get<data::GenericStorage>().IsLoggerEnable;
    _isLoggerEnabled = isOn;
    // Keeps the atomic copy current, so that writers on other threads need not read the storage.
    isOn.Changed.Subscribe(this, [this](bool, bool now) { _isLoggerEnabled = now; });
}

std::unique_ptr<ILogBuilder> LoggerManager::CreateLog() {
    return _isLoggerEnabled ? std::make_unique<LogBuilder>(*this) : nullptr;
}

void LoggerManager::Log(const LogBuilder& builder) const {
    const LogCategorySettings& settings = _loggerConfig.GetSettingsForTag(builder.Tag);
    // The switch is checked again because it may have gone off since the builder was made.
    if (!_isLoggerEnabled || !settings.Enabled()) return;

    const std::string text = settings.Tag() + builder.Text;
    const std::vector<std::string_view> parts = GetPartsLog(text);
    if (parts.size() == 1) return LogInfo(text);
    if (parts.empty()) return;
    LogInfo(std::string(49, '='));
    for (std::size_t i = 0; i < parts.size(); ++i) {
        // The first part already begins with the tag, as it was joined to the text before the
        // split.
        const bool needsTag = i > 0 && !settings.Tag().empty();
        LogInfo(fmt::format("Part {}/{}: {}{}", i + 1, parts.size(), needsTag ? settings.Tag() + " " : "",
                            parts[i]));
    }
    LogInfo("<" + std::string(47, '=') + ">");
}

}  // namespace core
