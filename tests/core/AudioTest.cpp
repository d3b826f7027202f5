/*
 * Checks the effects by looking at the active sounds under the "sounds" node, at the groups of
 * clips in the configuration and at the values of the mixer. The fixture starts the real services,
 * so what a test asks of the audio manager shows up in Playing. For the sounds counter a fake
 * manager takes the place of the real one and counts the requests.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/audio/AudioManager.h"
#include "core/audio/Sound.h"
#include "core/audio/SoundsConfig.h"
#include "core/audio/SoundsCounter.h"
#include "data/storage/SettingsStorage.h"
#include "engine/audio/AudioClip.h"
#include "engine/base/EnumExtensions.h"

namespace core {
namespace {

using namespace engine;

class AudioTest : public testing::Test {
protected:
    AudioTest() { stage.services.Start(); }

    std::vector<Sound*> Playing() {
        return World::Current().FindNode("sounds")->FindAllDown<Sound>(Node::Among::Active);
    }

    ProjectStage stage;
    IAudioManager& audio = stage.Get<IAudioManager>();
};

TEST_F(AudioTest, EveryEffectCanBeHeard) {
    for (const SoundType type : EnumExtensions<SoundType>::EnumsArray()) {
        audio.PlaySound(type);
        stage.application.RunFrame(0.02);
        const std::vector<Sound*> playing = Playing();
        if (type == SoundType::Ignore) {
            EXPECT_TRUE(playing.empty());
            continue;
        }
        const std::string name = EnumExtensions<SoundType>::ToString(type);
        ASSERT_EQ(playing.size(), 1) << name;
        const std::string clip = playing[0]->GetNode().Find<AudioSource>()->Clip()->Name();
        // A clip bears the name of its type or adds a hyphen and more, as "SfxNumber-2" would. The
        // hyphen keeps the clip of a type with a longer name from passing for this one.
        EXPECT_TRUE(clip == name || clip.starts_with(name + "-")) << name << " plays " << clip;
        // The sound has to be over before the next type, since each round expects exactly one.
        stage.Wait(3.5);
        ASSERT_TRUE(Playing().empty()) << name;
    }
}

TEST_F(AudioTest, AClipDoesNotPlayTwiceInARow) {
    SoundsGroup& group = *stage.Get<SoundsConfig>().GetSoundsGroup(SoundType::SfxNumber);
    std::string last;
    for (int i = 0; i < 50; ++i) {
        const std::string clip = group.GetSoundData()->Name();
        EXPECT_NE(clip, last);
        last = clip;
    }
}

TEST_F(AudioTest, ClipsThatAreLoadedLaterStandInForTheConfiguredOnes) {
    // A copy of the group, where the test above uses a reference, so that SetSoundsLoad is not
    // called on the shared one.
    SoundsGroup group = *stage.Get<SoundsConfig>().GetSoundsGroup(SoundType::SfxNumber);
    const std::string first = group.GetSoundData(true)->Name();
    EXPECT_EQ(group.GetSoundData(true)->Name(), first);
    group.SetSoundsLoad({SoundData("SfxHint")});
    EXPECT_EQ(group.GetSoundData()->Name(), "SfxHint");
    // The search covers the configured clips alone, even while others stand in for them.
    EXPECT_TRUE(group.FindSoundData(first));
    EXPECT_FALSE(group.FindSoundData("SfxHint"));
    group.SetSoundsLoad({});
    EXPECT_EQ(group.GetSoundData(true)->Name(), first);
}

TEST_F(AudioTest, LoopsEndWhenTheyAreStoppedOrTheGameLeaves) {
    audio.PlaySound({.SoundType = SoundType::SfxVsCount, .Loop = true});
    // Of the two loops, which differ in IsReturnInPause, one is left when the game is hidden.
    audio.PlaySound({.SoundType = SoundType::SfxVsShow, .Loop = true, .IsReturnInPause = true});
    stage.Wait(5);
    ASSERT_EQ(Playing().size(), 2);
    stage.application.SetVisible(false);
    stage.Wait(0.1);
    ASSERT_EQ(Playing().size(), 1);
    // No frame runs before the next check, so killing a sound must take effect at once.
    Playing()[0]->KillSound();
    EXPECT_TRUE(Playing().empty());
}

TEST_F(AudioTest, TheSettingSilencesAllEffectsAtOnce) {
    auto& isOn = stage.Get<data::IDatabase>().Get<data::SettingsStorage>().Sound;
    EXPECT_EQ(AudioMixer::Current().GetFloat("EffectsVolume"), 0);
    isOn.SetValue(false);
    EXPECT_EQ(AudioMixer::Current().GetFloat("EffectsVolume"), -80);
    isOn.SetValue(true);
    EXPECT_EQ(AudioMixer::Current().GetFloat("EffectsVolume"), 0);
}

TEST_F(AudioTest, TheListenersVolumeIsThatOfTheWholeMixer) {
    dynamic_cast<AudioManager&>(audio).AudioListenerVolume(0.25F);
    EXPECT_EQ(AudioMixer::Current().MasterVolume(), 0.25F);
    EXPECT_EQ(AudioMixer::Current().GetFloat("EffectsVolume"), 0) << "the player's switch is apart from it";
}

struct CountedAudio final : IAudioManager {
    void PlaySound(SoundType) override {}
    // Only this overload counts, so a request by type alone would be missed.
    void PlaySound(const PlaySoundSettings&) override { ++sounds; }
    int sounds = 0;
};

TEST_F(AudioTest, ACounterTicksNoFasterThanOneCanHear) {
    CountedAudio counted;
    SoundsCounter counter(counted);
    stage.Wait(0.1);
    for (int i = 0; i < 40; ++i) {
        counter.Play();
        stage.application.RunFrame(0.02);
    }
    EXPECT_EQ(counted.sounds, 10);  // in 0.8 seconds, at each fourth frame
}

}  // namespace
}  // namespace core
