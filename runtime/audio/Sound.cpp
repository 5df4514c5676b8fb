#include "runtime/audio/Sound.h"

#include <SDL_mixer.h>
#include <vorbis/vorbisfile.h>

#include <cstring>
#include <filesystem>
#include <fstream>

#include "runtime/Log.h"
#include "runtime/audio/Mixer.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Workers.h"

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

// The mixer's own decoder holds the sound device until it is done: while it reads a piece of music, nothing is heard.
// So it gets only what has another format than all the game's sounds.
bool ReadAsItIs(const std::string& file, std::vector<int16_t>& mono) {
  OggVorbis_File ogg;
  if (ov_fopen(file.c_str(), &ogg) != 0) return false;
  std::unique_ptr<OggVorbis_File, int (*)(OggVorbis_File*)> closes(&ogg, &ov_clear);
  const vorbis_info& format = *ov_info(&ogg, -1);
  if (format.channels != 1 || format.rate != Mixer::rate) return false;
  constexpr int littleEndian = 0, bytes = sizeof(int16_t), isSigned = 1;
  mono.resize(static_cast<size_t>(std::max<ogg_int64_t>(0, ov_pcm_total(&ogg, -1))));
  size_t count = 0;
  int section = 0;
  for (long read = 1; read > 0 && count < mono.size(); count += static_cast<size_t>(std::max(0L, read)) / bytes)
    read = ov_read(&ogg, reinterpret_cast<char*>(&mono[count]), static_cast<int>((mono.size() - count) * bytes),
                   littleEndian, bytes, isSigned, &section);
  mono.resize(count);
  return true;
}

struct Decoding : Workers::Task {
  Decoding(const std::string& file, std::shared_ptr<Samples> decoded) : file(file), decoded(std::move(decoded)) {}
  std::string file;
  std::shared_ptr<Samples> decoded;

  void Work() override {
    if (!ReadAsItIs(file, decoded->mono)) Convert();
    decoded->ready = true;
  }
  void Convert() {
    Mix_Chunk* chunk = Mix_LoadWAV(file.c_str());
    if (!chunk) throw std::runtime_error(file + " can't be decoded: " + Mix_GetError());
    decoded->mono.resize(chunk->alen / sizeof(int16_t));
    std::memcpy(decoded->mono.data(), chunk->abuf, decoded->mono.size() * sizeof(int16_t));
    Mix_FreeChunk(chunk);
  }
};

// One sound after the other, for several long pieces decoded at once would need much memory. But a click need not wait
// for the music. They end before the device is closed.
Workers& DecoderFor(float length) {
  constexpr float longestEffect = 10;
  static Workers effects(1), music(1);
  return length > longestEffect ? music : effects;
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
  auto decoded = std::make_shared<Samples>();
  DecoderFor(Length()).Add(std::make_shared<Decoding>(file, decoded));
  return samples = decoded;
}
