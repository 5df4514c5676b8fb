/*
 * Plays a generated one-second sound through an AudioSource and checks when it ends, pauses, loops
 * and fails. Playing time passes through frames of a sixtieth of a second, so those checks don't
 * depend on the real clock. Decoding does go on in real time, so tests that need the samples poll
 * their flag first. The content folder, the time scale and the scene are shared by the whole
 * program; the fixture sets up its own folder and scene and clears up afterwards.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <thread>

#include "runtime/Log.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/audio/Mixer.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
// Lowest byte first, as WAV files want it: 8000 in four bytes becomes 40 1F 00 00 in hexadecimal.
void WriteNumber(std::ostream& stream, uint32_t number, int bytes) {
  for (int i = 0; i < bytes; i++) stream.put(static_cast<char>(number >> (8 * i)));
}

// A second of a sawtooth, in a rate that is not the device's.
void WriteSecondOfSound(const std::filesystem::path& file) {
  constexpr uint32_t rate = 8000;
  std::filesystem::create_directories(file.parent_path());
  std::ofstream stream(file, std::ios::binary);
  stream << "RIFF";
  // The size leaves out the eight bytes up to and including itself: 4 for "WAVE", 24 for the
  // format chunk and 8 for the head of the data chunk make 36.
  WriteNumber(stream, 36 + rate, 4);
  stream << "WAVEfmt ";
  WriteNumber(stream, 16, 4);
  for (uint32_t half : {1, 1}) WriteNumber(stream, half, 2);  // plain samples, one channel
  // Samples per second, then bytes per second: the same number, as a sample is one byte.
  for (uint32_t whole : {rate, rate}) WriteNumber(stream, whole, 4);
  for (uint32_t half : {1, 8}) WriteNumber(stream, half, 2);  // of eight bits
  stream << "data";
  WriteNumber(stream, rate, 4);
  // Climbs from 0 to 252 in 64 samples and falls back, 125 times a second. Eight-bit samples have
  // their middle at 128, so the tops lie far above it.
  for (uint32_t i = 0; i < rate; i++) WriteNumber(stream, i * 4 % 256, 1);
}

class AudioTest : public testing::Test {
 protected:
  // The old folder is remembered before SetFolder replaces it, and the clip is loaded only after
  // that, or it would be looked for among the game's own content. The sound file is written once
  // and serves all tests of one run.
  AudioTest() : content(Content::Folder()) {
    static const TemporaryFolder folder;  // a sound may still be decoded when its test is over
    std::filesystem::path saw = folder.path / "Sounds/Saw/1 [a].wav";
    if (!std::filesystem::exists(saw)) WriteSecondOfSound(saw);
    Content::SetFolder(folder.path);
    Scenes::MakeEmpty("Test");
    source = SceneObject::Create("source").Add<AudioSource>();
    source->clip = Content::Load<Sound>("Sounds/Saw/1 [a]");
  }
  ~AudioTest() override {
    Time::scale = 1;
    Scenes::MakeEmpty("Empty");
    Content::SetFolder(content);
  }
  static void Play(float seconds) {
    // Play(0.9f) runs 54 frames.
    for (int i = 0; i < std::lround(seconds * 60); i++) Loop::Frame(1 / 60.0f);
  }

  std::filesystem::path content;
  Ref<AudioSource> source;
};

TEST_F(AudioTest, EndsAfterItsLengthWhateverTheTimeScale) {
  EXPECT_NEAR(source->clip->Length(), 1, 0.01);
  for (float pitch : {1.0f, 2.0f, 0.5f}) {
    SCOPED_TRACE(pitch);
    // The sound at normal pitch is played with the game's time standing still. At pitch 2 it must
    // still play after 0.45 seconds and be over after 0.55.
    Time::scale = pitch == 1 ? 0.0f : 1.0f;
    source->pitch = pitch;
    source->Play();
    Play(0.9f / pitch);
    EXPECT_TRUE(source->IsPlaying());
    Play(0.2f / pitch);
    EXPECT_FALSE(source->IsPlaying());
  }
}

TEST_F(AudioTest, GoesOnWhereItWasPaused) {
  source->Play();
  Play(0.5f);
  source->Pause();
  EXPECT_FALSE(source->IsPlaying());
  // Longer than the whole sound, so it would have ended if the pause counted. Afterwards 0.5 + 0.4
  // is still within its second and 0.2 more is not.
  Play(3);
  source->Resume();
  EXPECT_NEAR(source->Place(), 0.5f, 0.01);
  Play(0.4f);
  EXPECT_TRUE(source->IsPlaying());
  Play(0.2f);
  EXPECT_FALSE(source->IsPlaying());
  source->Resume();
  EXPECT_FALSE(source->IsPlaying()) << "it is over";
}

TEST_F(AudioTest, IsDecodedBesideTheGame) {
  source->Play();
  const Samples& samples = *source->clip->Decoded();
  for (int i = 0; i < 1000 && !samples.ready; i++) std::this_thread::sleep_for(std::chrono::milliseconds(5));
  ASSERT_TRUE(samples.ready);
  ASSERT_NEAR(static_cast<float>(samples.mono.size()) / Mixer::rate, source->clip->Length(), 0.01);
  EXPECT_TRUE(std::any_of(samples.mono.begin(), samples.mono.end(), [](int16_t sample) { return sample > 10000; }));
}

TEST_F(AudioTest, IsLetGoWhenNobodyHasWantedItForSomeScenes) {
  Ref<Sound> saw = source->clip;
  // A weak pointer, so that the test itself doesn't keep the samples alive.
  std::weak_ptr<const Samples> samples = saw->Decoded();
  auto isKept = [&] {
    for (int i = 0; i < 1000 && !saw->Decoded()->ready; i++) std::this_thread::sleep_for(std::chrono::milliseconds(5));
    // Asking for the samples is also what counts as wanting them, so the first twenty scenes keep
    // them. After twenty more without a question the weak pointer no longer matches what Decoded
    // gives.
    return samples.lock() == saw->Decoded();
  };
  for (int i = 0; i < 20; i++) {
    EXPECT_TRUE(isKept());
    Scenes::MakeEmpty("Next");
  }
  for (int i = 0; i < 20; i++) Scenes::MakeEmpty("Next");
  EXPECT_FALSE(isKept());
}

TEST_F(AudioTest, LoopsUntilItsObjectSleeps) {
  source->loop = true;
  source->playWhenEnabled = true;
  source->Play();
  Play(2.5f);
  EXPECT_TRUE(source->IsPlaying());
  source->object.SetActive(false);
  EXPECT_FALSE(source->IsPlaying());
  source->object.SetActive(true);
  EXPECT_TRUE(source->IsPlaying());
  // It started anew when its object woke, and no frame has run since.
  EXPECT_EQ(source->Place(), 0);
}

TEST_F(AudioTest, IsSilentAboutWhatCannotBePlayed) {
  ExpectError("'Broken' can't be read");
  source->clip = Content::Load<Sound>("Sounds/Missing");
  source->Play();
  EXPECT_FALSE(source->IsPlaying());

  std::ofstream(Content::Folder() / "Sounds/Broken.ogg") << "no sound";
  source->clip = Content::Load<Sound>("Broken");
  // Counted after loading, so the one error must come from Play itself.
  int errors = Log::errorCount;
  source->Play();
  EXPECT_EQ(Log::errorCount, errors + 1);
  Play(0.1f);
  EXPECT_FALSE(source->IsPlaying());
}
}  // namespace
