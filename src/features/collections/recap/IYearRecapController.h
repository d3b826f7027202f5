#pragma once

#include <memory>

namespace recap {

class YearRecapDataCalculator;

// Offers the player a look back on a year, from 1 July of that year to the end of the next June.
class IYearRecapController {
public:
    virtual ~IYearRecapController() = default;
    // Returns whether the screen has opened by itself for this recap year.
    virtual bool IsShown() const = 0;
    virtual bool IsAvailable() const = 0;
    // Opens the screen, but only once for each recap year.
    virtual void Show() = 0;
    virtual std::shared_ptr<const YearRecapDataCalculator> GetCalculator() = 0;
};

// Hears that the years in the cloud have replaced those on the device.
class IYearRecapSyncListener {
public:
    virtual ~IYearRecapSyncListener() = default;
    virtual void OnRemoteStorageSynced() = 0;
};

}  // namespace recap
