#pragma once

#include <set>
#include <string>

#include "engine/data/json/Json.h"
#include "robot/year/Diary.h"

namespace robot {
class Robot;
}

namespace robot::year {

// Notes a fault in the diary wherever the game's stock, statistics, histories, trophies or achievements
// differ from what the diary says. `whose` names the phone.
void AuditRecords(Robot& robot, Diary& diary, const std::string& whose);

// Counts what has arrived at the collector of the analytics.
class Collector {
public:
    // A game that ends before the collector has answered sends the same events once more. So a slow collector
    // may have them twice, and counts them once.
    explicit Collector(bool isSlow) : _isSlow(isSlow) {}

    // Empties the log of the outside services, so the game in this folder must not be running.
    void Gather(const std::string& runFolder, Diary& diary);
    // Complains of each kind of event that has not come as often as the diary says.
    void Audit(Diary& diary) const;

private:
    const bool _isSlow;
    std::set<std::string> _ids;
    Tally _events;
};

// Returns all that the game would put into the cloud now.
engine::Json ReadCloudSections(Robot& robot);
// Notes a fault for each of these sections that differs in this game.
void AuditCloudSections(Robot& robot, Diary& diary, const engine::Json& sections);

}  // namespace robot::year
