#pragma once

#include <cstdint>
#include <span>

#include "features/collections/streaks/StreakData.h"

namespace core {
class ITimeProvider;
}

namespace streaks {

class IStreakService;

// The marked days of a month: bit 0 stands for the first. Indices count modulo 32.
class BitMap {
public:
    explicit BitMap(std::int32_t bits = 0) { SetBits(bits); }

    std::int32_t Bits() const { return static_cast<std::int32_t>(_bits); }
    void SetBits(std::int32_t bits) { _bits = static_cast<std::uint32_t>(bits); }
    bool IsBitSet(int index) const { return (_bits & Mask(index)) != 0; }
    void SetBit(int index) { _bits |= Mask(index); }
    void ClearBit(int index) { _bits &= ~Mask(index); }
    void ToggleBit(int index) { _bits ^= Mask(index); }

private:
    static std::uint32_t Mask(int index) { return 1U << (index & 31); }

    std::uint32_t _bits = 0;
};

// Tells a calendar which months it has and what to mark in them. Months are global months.
class ICalendarInfoProvider {
public:
    virtual ~ICalendarInfoProvider() = default;
    virtual std::int64_t GetCurrentMonth() const = 0;
    virtual std::int64_t GetMinMonth() const = 0;
    virtual std::int64_t GetMaxMonth() const = 0;
    virtual BitMap GetMonthBitMap(std::int64_t month) const = 0;
};

struct StreakMonthBitmapConverter {
    // Finds the month's streaks by bisection, so the history must be in order.
    static std::int32_t GetBitMapForMonth(std::span<const StreakData> history, const engine::DateTime& date);
};

// The calendar reaches from the first streak to today.
class StreakCalendarInfoProvider final : public ICalendarInfoProvider {
public:
    StreakCalendarInfoProvider(const IStreakService& service, const core::ITimeProvider& timeProvider)
        : _service(service), _timeProvider(timeProvider) {}

    std::int64_t GetCurrentMonth() const override;
    std::int64_t GetMinMonth() const override;
    std::int64_t GetMaxMonth() const override { return GetCurrentMonth(); }
    BitMap GetMonthBitMap(std::int64_t month) const override;

private:
    const IStreakService& _service;
    const core::ITimeProvider& _timeProvider;
};

}  // namespace streaks
