#pragma once

#include <typeinfo>

namespace core {

// Knows how the moments of one feature feel. The feature names them in an enumeration of its own.
class IVibrationPlayer {
public:
    virtual ~IVibrationPlayer() = default;
};
template <class Key>
class IVibrationPlayerT : public IVibrationPlayer {
public:
    virtual void Vibrate(Key key) = 0;
};

// Gives haptic feedback: `vibration.Vibrate(GameVibrations::WrongInput)`. Does nothing when the player wants
// no vibration, or for keys that no `IVibrationPlayer` knows.
class IVibrationService {
public:
    virtual ~IVibrationService() = default;

    template <class Key>
    void Vibrate(Key key) {
        using Player = IVibrationPlayerT<Key>;
        const auto cast = [](IVibrationPlayer* player) -> void* { return dynamic_cast<Player*>(player); };
        if (void* player = GetPlayer(typeid(Player), cast)) static_cast<Player*>(player)->Vibrate(key);
    }

protected:
    using Cast = void* (*)(IVibrationPlayer* player);
    // Returns the first vibration player of the type, or null if there is none or vibration is off.
    virtual void* GetPlayer(const std::type_info& type, Cast cast) = 0;
};

}  // namespace core
