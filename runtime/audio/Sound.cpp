#include "runtime/audio/Sound.h"

#include <SDL_mixer.h>

#include "runtime/Log.h"
#include "runtime/audio/Mixer.h"
#include "runtime/content/Content.h"

namespace {
Asset* ReadSound(const std::filesystem::path& file, const std::string&) {
  auto* sound = new Sound();
  sound->file = file;
  return sound;
}
const bool soundsKnown = Content::AddKind({&Sound::StaticType(), "Sounds", {".ogg", ".wav"}, &ReadSound});
}  // namespace

const std::shared_ptr<const Sound::Samples>& Sound::Decoded() {
  if (samples) return samples;
  Mixer::Open();
  auto decoded = std::make_shared<Samples>();
  if (Mix_Chunk* chunk = Mix_LoadWAV(file.c_str())) {
    decoded->stereo.resize(chunk->alen / sizeof(int16_t));
    std::memcpy(decoded->stereo.data(), chunk->abuf, decoded->stereo.size() * sizeof(int16_t));
    Mix_FreeChunk(chunk);
  } else {
    Log::Error("the sound '" + Path() + "' can't be read: " + Mix_GetError());
  }
  return samples = decoded;
}

float Sound::Samples::Length() const { return static_cast<float>(stereo.size() / 2) / Mixer::rate; }
