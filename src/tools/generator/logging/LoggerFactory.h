#pragma once

#include <memory>
#include <string>
#include <utility>

#include "tools/generator/logging/ConsoleLogger.h"

namespace generator {

// Says where the steps of a solution are written.
class LoggerFactory {
public:
    virtual ~LoggerFactory() = default;
    // Without a logger nothing is written.
    virtual std::unique_ptr<ISolutionLogger> GetLogger() const = 0;
};

class ConsoleLoggerFactory final : public LoggerFactory {
public:
    std::unique_ptr<ISolutionLogger> GetLogger() const override { return std::make_unique<ConsoleLogger>(); }
};

// Names a page of a spreadsheet. The generator does not write into spreadsheets, so it gives no logger.
class TableLoggerFactory : public LoggerFactory {
public:
    TableLoggerFactory(std::string sheetID, std::string page)
        : _sheetID(std::move(sheetID)), _page(std::move(page)) {}

    std::unique_ptr<ISolutionLogger> GetLogger() const override { return nullptr; }
    std::pair<std::string, std::string> GetTableData() const { return {_sheetID, _page}; }

private:
    std::string _sheetID;
    std::string _page;
};

}  // namespace generator
