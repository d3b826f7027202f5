#pragma once

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"

namespace social {

// The player's progress in the cloud. Its tasks never fail, go on when nobody waits for them, and do nothing
// for a player who is not signed in.
class IRemoteStorage {
public:
    // The seconds for which a sync may hold the player up.
    static constexpr double PlayersPatience = 10;

    virtual ~IRemoteStorage() = default;

    virtual bool IsAvailable() const = 0;
    virtual void Initialize() = 0;
    // Reads, then writes. An answer that comes after the timeout is dropped; 0 seconds are no limit.
    virtual engine::Task<> Sync(double timeout) = 0;
    // Takes the cloud's progress if it is better than that on the device.
    virtual engine::Task<> Read() = 0;
    // Uploads nothing until the cloud's progress has been read.
    virtual engine::Task<> Write() = 0;
    // Forbids or allows all uploads for the player who is signed in, also over restarts. A write that has
    // begun sends nothing more.
    virtual void AllowUploads(bool isAllowed) = 0;
    // Code that writes to the player's documents directly checks this just before it sends.
    virtual bool AreUploadsAllowed() const = 0;
};

// Keeps one kind of the player's documents in line with the device. All of them run side by side. A
// cancellation ends only the waiting: what comes late is never applied, and nothing more is sent.
class IRemoteStorageProvider {
public:
    virtual ~IRemoteStorageProvider() = default;
    // This is called when the cloud has just become available.
    virtual void Init() {}
    virtual engine::Task<> Read(engine::CancellationToken token) = 0;
    virtual engine::Task<> Write(engine::CancellationToken token) = 0;
    // This is called before each write that does not belong to a sync. Makes up for a read that has had no
    // answer, but leaves better progress of the same player for the next sync, since he may be in mid-game.
    virtual engine::Task<> CatchUp(engine::CancellationToken /*token*/) { co_return; }
};

}  // namespace social
