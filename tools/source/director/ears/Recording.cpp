/*
 * Mixes the game's sounds once more, a sixtieth of a second per call of HearFrame, and writes them
 * to a WAV file with a list of sounds beside it. Each voice of the real mixer gets two copies,
 * which take over its settings every frame: one plays in the blend of its side, the other in the
 * blend of the whole. The sides are written to the file, while the whole is only measured. Figures
 * sums up the loudness meters and counters so far.
 */
#include "tools/source/director/ears/Recording.h"

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <thread>

#include "game/core/sound/SoundsManager.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/audio/Mixer.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Script.h"

namespace {
constexpr size_t samplesInFrame = Mixer::rate / 60;

std::FILE* Open(const std::filesystem::path& file) {
  if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
  std::FILE* opened = std::fopen(file.c_str(), "wb");
  if (!opened) throw Failure("'" + file.string() + "' can't be written");
  return opened;
}

void WriteHeader(std::FILE* file, size_t frames) {
  constexpr uint16_t plain = 1, channels = 2, bytes = 2;
  // The type of the argument decides how many bytes are written, so the widths below are part of
  // the format.
  auto write = [file](auto number) { std::fwrite(&number, sizeof number, 1, file); };
  auto size = static_cast<uint32_t>(frames * samplesInFrame * channels * bytes);
  std::rewind(file);
  std::fputs("RIFF", file);
  // The size at the front leaves out its own 8 bytes: 44 of header less 8 is 36.
  write(size + 36);
  std::fputs("WAVEfmt ", file);
  write(uint32_t{16});
  write(plain);
  write(channels);
  write(uint32_t{Mixer::rate});
  write(uint32_t{Mixer::rate * channels * bytes});
  write(uint16_t{channels * bytes});
  write(uint16_t{8 * bytes});
  std::fputs("data", file);
  write(size);
}

// The scene's time stands still until the sound is decoded, so each begins when it should.
void WaitFor(const Samples& samples) {
  // Gives up after 30000 naps of at least a millisecond, some 30 seconds, and goes on without the
  // samples.
  for (int i = 0; i < 30000 && !samples.ready; i++) std::this_thread::sleep_for(std::chrono::milliseconds(1));
}
}  // namespace

Recording::Recording(const std::string& file)
    : sound(Open(file)), text(Open(std::filesystem::path(file).replace_extension(".txt"))) {
  // Holds the place of the header until the destructor knows the number of frames.
  WriteHeader(sound, 0);
  std::fputs("seconds  volume  pitch  sound\n", text);
}

Recording::~Recording() {
  WriteHeader(sound, frames);
  std::fclose(sound);
  std::fclose(text);
}

float Recording::Seconds() const { return static_cast<float>(frames) / 60; }

void Recording::FollowNew() {
  // A voice is known by its pointer, so it begins once for as long as it stays in "voices".
  for (const Ref<AudioSource>& source : AudioSource::Playing())
    if (source && std::ranges::find(voices, source->Heard(), &Followed::played) == voices.end()) Begin(*source);
}

void Recording::Begin(const AudioSource& source) {
  bool isMusic = SoundsManager::instance && source.group == SoundsManager::instance->OutputMusic().Output();
  Followed followed{source.Heard(), {std::make_shared<Voice>(), std::make_shared<Voice>()}};
  WaitFor(*followed.played->samples);
  for (const std::shared_ptr<Voice>& copy : followed.copies) {
    copy->samples = followed.played->samples;
    // From seconds to samples, so a sound that is already under way is joined where it is.
    copy->place = source.Place() * Mixer::rate;
  }
  blends[isMusic ? Music : Effects].Add(followed.copies[0]);
  blends[Whole].Add(followed.copies[1]);
  voices.push_back(std::move(followed));
  effectsBegun += !isMusic;
  std::fprintf(text, "%7.2f  %6.2f  %5.2f  %s%s%s\n", Seconds(), source.volume, source.pitch,
               source.clip->Path().c_str(), source.loop ? ", in a loop" : "", isMusic ? ", music" : "");
}

void Recording::Tune() {
  for (const auto& [played, copies] : voices) {
    for (const std::shared_ptr<Voice>& copy : copies) {
      copy->volume = played->volume.load();
      copy->pitch = played->pitch.load();
      copy->loops = played->loops.load();
      copy->paused = played->paused.load();
      copy->over = played->over.load();
    }
  }
  // Only after the copies have been told that they are over, as nothing tunes them from here on.
  std::erase_if(voices, [](const Followed& voice) { return voice.played->over.load(); });
}

void Recording::HearFrame() {
  // New voices come first, because Begin leaves volume and pitch to Tune, and both must be set
  // before the blends are filled.
  FollowNew();
  Tune();
  std::array<std::array<int16_t, samplesInFrame>, Count> heard;
  for (size_t side = 0; side < Count; side++) {
    blends[side].Fill(heard[side]);
    meters[side].Hear(heard[side]);
  }
  // A WAV file wants the channels in turn: one sample of music for the left, one of effects for
  // the right.
  for (size_t i = 0; i < samplesInFrame; i++)
    for (Side side : {Music, Effects}) std::fwrite(&heard[side][i], sizeof(int16_t), 1, sound);
  frames++;
  framesTurnedDown += blends[Whole].Gain() < 0.99f;
  leastGain = std::min(leastGain, blends[Whole].Gain());
}

std::string Recording::Figures() const {
  return Format(
      "{0:F0} s: music {1:F1} LUFS, effects {2:F1}, both {3:F1}; {4:F1} effects a second; turned down for "
      "{5:F1} % of the time, by {6:F1} dB at most",
      Seconds(), meters[Music].Loudness(), meters[Effects].Loudness(), meters[Whole].Loudness(),
      static_cast<float>(effectsBegun) / std::max(Seconds(), 1.0f),
      100 * static_cast<float>(framesTurnedDown) / static_cast<float>(std::max<size_t>(frames, 1)),
      -20 * std::log10(leastGain));
}
