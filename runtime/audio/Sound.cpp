#include "runtime/audio/Sound.h"

#include <SDL_mixer.h>

#include <cstring>
#include <filesystem>
#include <list>
#include <thread>

#include "runtime/Log.h"
#include "runtime/audio/Mixer.h"
#include "runtime/content/Content.h"
#include "runtime/time/MainThread.h"

namespace {
Asset* ReadSound(const std::filesystem::path& file, const std::string&) {
  auto* sound = new Sound();
  sound->file = file;
  return sound;
}
const bool soundsKnown = Content::AddKind({&Sound::StaticType(), "Sounds", {".ogg", ".wav"}, &ReadSound});

// A thread a sound, so that a click need not wait for the music. They end before the device is closed.
std::list<std::jthread>& Decoders() {
  static std::list<std::jthread> decoders;
  return decoders;
}

std::vector<int16_t> Decode(const std::string& file) {
  Mix_Chunk* chunk = Mix_LoadWAV(file.c_str());
  if (!chunk) throw std::runtime_error(Mix_GetError());
  std::vector<int16_t> stereo(chunk->alen / sizeof(int16_t));
  std::memcpy(stereo.data(), chunk->abuf, stereo.size() * sizeof(int16_t));
  Mix_FreeChunk(chunk);
  return stereo;
}
}  // namespace

float Sound::Length() {
  if (length >= 0) return length;
  Mixer::Open();
  Mix_Music* opened = Mix_LoadMUS(file.c_str());
  length = opened ? static_cast<float>(std::max(0.0, Mix_MusicDuration(opened))) : 0;
  if (length <= 0) Log::Error("the sound '" + Path() + "' can't be read: " + Mix_GetError());
  Mix_FreeMusic(opened);
  return length;
}

const std::shared_ptr<const Samples>& Sound::Decoded() {
  if (samples) return samples;
  Length();  // the library sets its decoder up at the first file, which two threads must not do at once
  auto decoded = std::make_shared<Samples>();
  auto decoder = Decoders().emplace(Decoders().end());
  *decoder = std::jthread([file = file, decoded, decoder] {
    std::string problem;
    try {
      decoded->stereo = Decode(file);
      decoded->ready = true;
    } catch (const std::exception& exception) {
      problem = exception.what();
    }
    MainThread::Run([=] {
      Decoders().erase(decoder);
      if (!problem.empty()) Log::Error(file + " can't be decoded: " + problem);
    });
  });
  return samples = decoded;
}
