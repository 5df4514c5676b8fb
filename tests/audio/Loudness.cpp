// The game's own sounds, as they come out of the mixer.
#include <SDL.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <numbers>
#include <thread>
#include <utility>

#include "runtime/audio/Blend.h"
#include "runtime/audio/Mixer.h"
#include "runtime/audio/Sound.h"
#include "runtime/content/Content.h"

namespace {
using Signal = std::vector<int16_t>;

// Looks at the flag about once a millisecond and gives up after 30000 looks, at least 30 seconds.
// A sound that is still not ready then fails the test, but its samples are returned all the same.
// The shared pointer keeps them alive for the caller.
std::shared_ptr<const Samples> SamplesOf(Sound& sound) {
  std::shared_ptr<const Samples> samples = sound.Decoded();
  for (int i = 0; i < 30000 && !samples->ready; i++) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  EXPECT_TRUE(samples->ready) << sound.Path();
  return samples;
}

// Of the loudest tenth of a second, in decibels below the highest level. As for the ear, tones below 180 Hz count less.
double LoudnessOf(const Signal& signal) {
  constexpr size_t window = Mixer::rate / 10;
  constexpr double follows = 2 * std::numbers::pi * 180 / Mixer::rate;
  std::vector<double> powers(window);
  double low = 0, sum = 0, most = 0;
  for (size_t moment = 0; moment < signal.size(); moment++) {
    double sample = signal[moment] / 32768.0;
    // What lags behind the signal is its slow part; only what remains without it is counted. A
    // constant level therefore fades from the measure too.
    low += (sample - low) * follows;
    double power = (sample - low) * (sample - low);
    // The ring holds the powers of the last window: exchange puts the newest in and gives back the
    // one that drops out, so the sum needs one step per sample. The ring starts with zeros, so a
    // sound shorter than the window counts as if silence filled the rest.
    sum += power - std::exchange(powers[moment % window], power);
    most = std::max(most, sum);
  }
  // A mean power of 0.01 gives -20. Pure silence gives minus infinity, which fails any lower
  // bound.
  return 10 * std::log10(most / window);
}

// The samples are waited for before the voice is added, so the first Fill already finds them
// decoded.
void Begin(Blend& blend, Sound& sound) {
  auto voice = std::make_shared<Voice>();
  voice->samples = SamplesOf(sound);
  voice->volume = 1;
  blend.Add(voice);
}

// In the pieces that the device asks for.
Signal Hear(Blend& blend, size_t seconds) {
  Signal piece(1024), heard;
  // Whole pieces are appended, so the result can be up to 1023 samples longer than asked.
  while (heard.size() < seconds * Mixer::rate) {
    blend.Fill(piece);
    heard.insert(heard.end(), piece.begin(), piece.end());
  }
  return heard;
}

// A peak that was cut off is flat: the same high value, moment after moment.
int FlatPeaksOf(const Signal& signal) {
  int count = 0;
  // A flat stretch of five samples counts three times. The bound of 30000 leaves out silence and
  // other quiet stretches, where equal neighbours are normal.
  for (size_t i = 2; i < signal.size(); i++)
    count += std::abs(signal[i]) > 30000 && signal[i] == signal[i - 1] && signal[i] == signal[i - 2];
  return count;
}

// How far the sound, going round, sinks where its end meets its beginning: below what is quiet in the rest of it, for a
// step or a puff leaves a gap too. In decibels.
double DropAtSeamOf(const Signal& signal) {
  constexpr size_t window = Mixer::rate / 20, step = window / 10;
  auto levelAt = [&](size_t start) {
    // Starting at 1 instead of 0 keeps the logarithm finite in pure silence.
    double sum = 1;
    for (size_t i = start; i < start + window; i++) {
      double sample = signal[i % signal.size()];
      sum += sample * sample;
    }
    return 10 * std::log10(sum / window);
  };
  std::vector<double> levels;
  for (size_t start = 0; start < signal.size(); start += step) levels.push_back(levelAt(start));
  // The starts lie a tenth of a window apart, so the windows of about the last ten run over the
  // end and, by the remainder above, on into the beginning.
  auto firstAtSeam = levels.end() - std::min<std::ptrdiff_t>(std::ssize(levels), window / step);
  double lowestAtSeam = *std::min_element(firstAtSeam, levels.end());
  // Of 200 levels, ten are at the seam, and the 20th lowest of the other 190 is taken as quiet.
  // nth_element reorders only those others.
  auto quiet = levels.begin() + (firstAtSeam - levels.begin()) / 10;
  std::nth_element(levels.begin(), quiet, firstAtSeam);
  return *quiet - lowestAtSeam;
}

TEST(Loudness, OfWhatPlaysInALoopDoesNotSinkWhereItBeginsAnew) {
  std::ifstream made(Content::Folder().parent_path() / "tools/source/sounds/made.txt");
  int count = 0;
  for (std::string name, digest, line; made >> name >> digest && std::getline(made, line);) {
    if (!line.ends_with("loops")) continue;
    for (const Ref<Sound>& sound : Content::LoadAll<Sound>(name)) {
      EXPECT_LT(DropAtSeamOf(SamplesOf(*sound)->mono), 6) << sound->Path();
      sound->ReleaseData();
      count++;
    }
  }
  // Without the list, or with no line that ends in "loops", nothing above would be checked; this
  // makes that a failure.
  EXPECT_GT(count, 50);
}

TEST(Loudness, OfEverySoundIsNeitherLostNorStartling) {
  std::vector<Ref<Sound>> sounds = Content::LoadAll<Sound>("");
  ASSERT_GT(sounds.size(), 100u);
  for (const Ref<Sound>& sound : sounds) {
    double loudness = LoudnessOf(SamplesOf(*sound)->mono);
    EXPECT_GT(loudness, -40) << sound->Path();
    EXPECT_LT(loudness, -13) << sound->Path();
    sound->ReleaseData();
  }
}

TEST(Loudness, DoesNotBreakOffWhileMusicIsDecoded) {
  Mixer::Open();
  // SDL numbers the devices opened with SDL_OpenAudioDevice from 2, as 1 is kept for the older
  // SDL_OpenAudio.
  constexpr SDL_AudioDeviceID firstDevice = 2;
  SDL_LockAudioDevice(firstDevice);  // as its own thread does while it asks for what is heard next
  Ref<Sound> music = Content::Load<Sound>("BossEncouter/background");
  // If the decoding had to wait for the device's lock, this would run out of time and fail.
  SamplesOf(*music);
  SDL_UnlockAudioDevice(firstDevice);
  music->ReleaseData();
}

TEST(Loudness, OfWhatIsStoppedPausedOrTurnedDownInItsMidstGlides) {
  auto samples = std::make_shared<Samples>();
  // A constant signal, so that each change in what is heard comes from the blend and not from the
  // sound.
  samples->mono.assign(Mixer::rate, 10000);
  samples->ready = true;
  auto voice = std::make_shared<Voice>();
  voice->samples = samples;
  voice->volume = 1;
  voice->loops = true;
  Blend blend;
  blend.Add(voice);

  Signal heard, piece(1024);
  auto expectAfter = [&](const char* what, int level) {
    for (int i = 0; i < 3; i++) {
      blend.Fill(piece);
      heard.insert(heard.end(), piece.begin(), piece.end());
    }
    EXPECT_EQ(heard.back(), level) << what;
  };
  expectAfter("its beginning", 10000);
  voice->paused = true;
  expectAfter("a pause", 0);
  voice->paused = false;
  expectAfter("the end of the pause", 10000);
  voice->volume = 0.5f;
  expectAfter("less volume", 5000);
  voice->over = true;
  expectAfter("its end", 0);
  EXPECT_EQ(voice.use_count(), 1) << "the mixer has let it go";

  int jumps = 0;
  // A step of more than 100 is a jump, so going from 10000 to 0 without one takes at least 100
  // samples.
  for (size_t i = 1; i < heard.size(); i++) jumps += std::abs(heard[i] - heard[i - 1]) > 100;
  EXPECT_EQ(jumps, 1) << "only its beginning is sudden";
}

TEST(Loudness, OfTheTwentyLoudestAtOnceIsTurnedDownNotCutOffAndComesBack) {
  std::vector<std::pair<double, Ref<Sound>>> sounds;
  for (const Ref<Sound>& sound : Content::LoadAll<Sound>("")) {
    // The loudness is negated so that the ascending sort puts the loudest first.
    sounds.emplace_back(-LoudnessOf(SamplesOf(*sound)->mono), sound);
    sound->ReleaseData();
  }
  constexpr int most = 20;
  ASSERT_GT(sounds.size(), most);
  std::ranges::partial_sort(sounds, sounds.begin() + most, {}, &std::pair<double, Ref<Sound>>::first);

  Blend blend;
  for (int i = 0; i < most; i++) Begin(blend, *sounds[i].second);
  Signal din = Hear(blend, 4);
  EXPECT_EQ(FlatPeaksOf(din), 0);
  EXPECT_LT(std::ranges::max(din), 32767);
  EXPECT_GT(std::ranges::min(din), -32768);
  // If the loudest alone reaches -14, the twenty together must stay above -16.
  EXPECT_GT(LoudnessOf(din), -sounds[0].first - 2) << "turned down, it still is a din";

  Ref<Sound> click = Content::LoadAll<Sound>("Click").at(0);
  Begin(blend, *click);
  Signal after = Hear(blend, 1);
  // The click must appear sample for sample, which needs the volume to be back at full and nothing
  // else to sound along with it.
  EXPECT_FALSE(std::ranges::search(after, SamplesOf(*click)->mono).empty())
      << "a sound that has room is heard as it is";
}
}  // namespace
