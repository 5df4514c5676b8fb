#include "runtime/audio/Sound.h"

#include <SDL_mixer.h>

#include <cstring>
#include <filesystem>
#include <fstream>
#include <list>
#include <thread>

#include "runtime/Log.h"
#include "runtime/audio/Mixer.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/time/MainThread.h"

namespace {
Asset* ReadSound(const std::filesystem::path& file, const std::string&) {
  auto* sound = new Sound();
  sound->file = file;
  return sound;
}
const bool soundsKnown = Content::AddKind({&Sound::StaticType(), "Sounds", {".ogg", ".wav"}, &ReadSound});

// The way from a level to the next leads over its end, a map and a shop.
constexpr int scenesKept = 4;
int scenesSoFar = 0;
std::vector<Ref<Sound>> decodedSounds;

// A thread a sound, so that a click need not wait for the music. They end before the device is closed.
std::list<std::jthread>& Decoders() {
  static std::list<std::jthread> decoders;
  return decoders;
}

std::vector<int16_t> Decode(const std::string& file) {
  Mix_Chunk* chunk = Mix_LoadWAV(file.c_str());
  if (!chunk) throw std::runtime_error(Mix_GetError());
  std::vector<int16_t> mono(chunk->alen / sizeof(int16_t));
  std::memcpy(mono.data(), chunk->abuf, mono.size() * sizeof(int16_t));
  Mix_FreeChunk(chunk);
  return mono;
}

float LengthByDecoder(const std::filesystem::path& file) {
  Mixer::Open();
  Mix_Music* opened = Mix_LoadMUS(file.c_str());
  float length = opened ? static_cast<float>(std::max(0.0, Mix_MusicDuration(opened))) : 0;
  Mix_FreeMusic(opened);
  return length;
}

// Setting a decoder up takes a frame's time. But the first page of an Ogg file tells its rate, and the last one how
// many samples there are. 0 for any other file.
float LengthByPages(const std::filesystem::path& file) {
  constexpr std::streamoff longestPage = 65307;
  constexpr size_t codecAt = 29, rateAt = 40, samplesAt = 6;
  std::ifstream stream(file, std::ios::binary | std::ios::ate);
  std::streamoff size = stream.tellg();
  if (size <= 0) return 0;
  std::string first(rateAt + sizeof(uint32_t), 0), last(static_cast<size_t>(std::min(size, longestPage)), 0);
  stream.seekg(0).read(first.data(), std::ssize(first));
  stream.seekg(size - std::ssize(last)).read(last.data(), std::ssize(last));
  size_t page = last.rfind(std::string_view("OggS\0\4", 6));  // the mark of the last one
  uint32_t rate = 0;
  int64_t samples = 0;
  if (!stream || first.compare(codecAt, 6, "vorbis") != 0) return 0;
  if (page == std::string::npos || page + samplesAt + sizeof samples > last.size()) return 0;
  std::memcpy(&rate, &first[rateAt], sizeof rate);
  std::memcpy(&samples, &last[page + samplesAt], sizeof samples);
  return rate > 0 ? static_cast<float>(static_cast<double>(samples) / rate) : 0;
}
}  // namespace

float Sound::Length() {
  if (length >= 0) return length;
  length = LengthByPages(file);
  if (length <= 0) length = LengthByDecoder(file);
  if (length <= 0) Log::Error("the sound '" + Path() + "' can't be read: " + Mix_GetError());
  return length;
}

const bool Sound::hearsOfScenes = (Scenes::loaded.Add(&ReleaseUnheard), true);

void Sound::ReleaseUnheard(const std::string&) {
  scenesSoFar++;
  std::erase_if(decodedSounds, [](const Ref<Sound>& sound) {
    if (sound && scenesSoFar - sound->lastScene <= scenesKept) return false;
    if (sound) sound->ReleaseData();  // whoever still plays it holds what he needs
    return true;
  });
}

const std::shared_ptr<const Samples>& Sound::Decoded() {
  lastScene = scenesSoFar;
  if (samples) return samples;
  decodedSounds.push_back(this);
  // The library sets its decoder up at the first file, which two threads must not do at once.
  static bool isSetUp = false;
  if (!isSetUp) isSetUp = LengthByDecoder(file) > 0;
  Length();
  auto decoded = std::make_shared<Samples>();
  auto decoder = Decoders().emplace(Decoders().end());
  *decoder = std::jthread([file = file, decoded, decoder] {
    std::string problem;
    try {
      decoded->mono = Decode(file);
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
