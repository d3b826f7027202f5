/*
 * Mixes sound into memory and measures its loudest sample, so most tests need neither a sound
 * device nor real time. `Listen` asks the mixer for the next stretch, and each call moves the
 * voices on. The device test is the exception: there a thread of SDL does the mixing and the test
 * has to sleep. The last test goes through the sound files themselves.
 */
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <gtest/gtest.h>
#include <thread>

#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioDevice.h"
#include "engine/audio/AudioMixer.h"
#include "engine/audio/AudioSource.h"
#include "engine/base/Log.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

class AudioTest : public testing::Test {
protected:
    // Returns the loudest sample of the next stretch.
    float Listen(double seconds) {
        // Waits for background work first, so that the result does not depend on how far the
        // workers have got.
        loop.Workers().WaitUntilDone();
        // Two values for each step of the sample rate. The cast comes before the doubling, so the
        // number stays even.
        std::vector<float> samples(2 * static_cast<std::size_t>(seconds * AudioClip::SampleRate));
        mixer.Mix(samples);
        float loudest = 0;
        for (const float sample : samples) loudest = std::max(loudest, std::abs(sample));
        return loudest;
    }

    FrameLoop loop;
    World world;
    AudioMixer mixer{true};
    std::shared_ptr<const AudioClip> clip = AudioClip::Find("SfxWaveFinal");
};

TEST_F(AudioTest, TheMasterVolumeScalesAllThatIsHeard) {
    const auto loudnessAt = [&](float volume) {
        mixer.SetMasterVolume(volume);
        const auto voice = mixer.Start(clip, "Effects", 0.5F, false);
        const float loudness = Listen(0.5);
        mixer.Stop(voice);
        // Lets the stopped voice fade out unheard, or its rest would be measured together with the
        // next one.
        Listen(0.1);
        return loudness;
    };
    const float whole = loudnessAt(1);
    ASSERT_GT(whole, 0);
    EXPECT_NEAR(loudnessAt(0.5F), whole / 2, whole / 20);
}

TEST_F(AudioTest, SoundsAreHeardThroughTheirChannel) {
    const auto voice = mixer.Start(clip, "Effects", 1, false);
    const float loudness = Listen(0.5);
    EXPECT_GT(loudness, 0.1f);

    mixer.SetFloat("EffectsVolume", -80);
    EXPECT_EQ(mixer.GetFloat("EffectsVolume"), -80);
    // A change of volume need not be finished with the first sample, so a hundredth of a second is
    // thrown away before silence is expected.
    Listen(0.01);
    EXPECT_EQ(Listen(0.1), 0);
    mixer.SetFloat("EffectsVolume", 0);
    mixer.SetPaused(true);
    EXPECT_EQ(Listen(0.1), 0);
    mixer.SetPaused(false);
    // The voice was held and not ended by the pause, so it goes on from there.
    EXPECT_GT(Listen(0.1), 0);
    mixer.Stop(voice);
    Listen(0.01);
    EXPECT_EQ(Listen(0.1), 0);
}

TEST_F(AudioTest, ManySoundsAtOnceStayInRange) {
    for (int i = 0; i < 20; ++i) mixer.Start(clip, "Effects", 1, false);
    const float loudness = Listen(3);
    EXPECT_GT(loudness, 0.7f);
    // Twenty voices at full volume would add up to far more than 1; the mixer has to keep the sum
    // within the range without making it quiet.
    EXPECT_LE(loudness, 1);
    EXPECT_EQ(Listen(0.1), 0);  // all have ended
}

TEST_F(AudioTest, TheDeviceIsClosedInALongSilenceAndOpenedForTheNextSound) {
    const auto pause = [](double seconds) {
        std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
    };
    // SDL reads this when it opens its audio, so it must be set before the device is made. The
    // dummy driver needs no hardware.
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    AudioDevice device(mixer);
    device.Update(0, true);
    device.Update(30, false);
    loop.Workers().WaitUntilDone();
    const auto click = AudioClip::Find("SfxError-1");
    mixer.Start(click, "Effects", 1, false);
    pause(2 * click->Length());
    // Twice the length of the click has passed and it has still not ended: the device is closed,
    // so nothing takes samples from the mixer.
    EXPECT_TRUE(mixer.IsSounding());

    device.Update(31, false);
    // The opened device plays in real time on its own thread, so the end is awaited in steps, for
    // about 10 seconds at most.
    for (int tries = 0; mixer.IsSounding() && tries < 100; ++tries) pause(0.1);
    EXPECT_FALSE(mixer.IsSounding());
}

TEST_F(AudioTest, SourceEndsByTheClockOfTheFrames) {
    Node& node = Node::Create("sound");
    auto& source = node.Add<AudioSource>();
    source.Play();
    // Without a clip, `Play` has no effect.
    EXPECT_FALSE(source.IsPlaying());
    source.SetClip(AudioClip::Find("SfxError-1"));
    source.Play();
    ASSERT_NEAR(source.Clip()->Length(), 0.25, 0.05);
    loop.RunFrame(0.15);
    EXPECT_TRUE(source.IsPlaying());
    loop.RunFrame(0.15);
    // The clip lasts about 0.25 seconds: after 0.15 it still plays, after 0.30 it has ended,
    // although nothing has been mixed in between.
    EXPECT_FALSE(source.IsPlaying());

    source.SetLooping(true);
    source.Play();
    EXPECT_GT(Listen(1), 0);
    // A second stretch of a whole second is far beyond the clip's length, so the sound must have
    // been repeated.
    EXPECT_GT(Listen(1), 0);
    node.SetActive(false);
    Listen(0.01);
    EXPECT_EQ(Listen(0.1), 0);
}

TEST_F(AudioTest, EverySoundCanBeDecoded) {
    const LogCapture log;
    int count = 0;
    for (const auto& file : std::filesystem::directory_iterator("assets/sounds")) {
        // Clips are looked up by file name without extension. The folder is relative, so the
        // working directory matters here.
        const auto sound = AudioClip::Find(file.path().stem().string());
        ASSERT_TRUE(sound) << file.path();
        sound->Decode();
        // The length is known apart from the decoded samples, and the two may differ by a
        // millisecond at most.
        EXPECT_NEAR(static_cast<double>(sound->Count()) / AudioClip::SampleRate, sound->Length(), 0.001);
        ++count;
    }
    EXPECT_GE(count, 100);
    EXPECT_EQ(AudioClip::Find("none"), nullptr);
    // Looking for an unknown clip gives null and writes nothing to the log either.
    EXPECT_TRUE(log.Lines().empty());
    EXPECT_THROW(AudioClip("text", "no sound"), std::runtime_error);
}

}  // namespace
}  // namespace engine
