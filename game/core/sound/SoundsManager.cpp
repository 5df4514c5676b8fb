#include "game/core/sound/SoundsManager.h"

#include <filesystem>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/data/progress/DataManager.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"

void SoundsManager::Initialize() {
  for (const Ref<Sound>& clip : Content::LoadAll<Sound>("")) {
    std::filesystem::path file = clip->file;
    variants[file.parent_path().filename()].push_back(clip);
  }
  PauseStack::PauseChanged.Add(this, &SoundsManager::OnPauseChanged);
  BackgroundMusicStack.Clear();
  BackgroundMusicStack.PlayMusic(Id(), "Background");
}

void SoundsManager::OnStart() {
  if (!Logic::Global::DataManager::GetSoundsState()) MuteSound(true);
}

void SoundsManager::PlaySound(const std::string& name, float volume, int maxAmountOnScene, float pitch,
                              SoundChanel chanell) {
  if (instance) instance->StartRoutine(instance->PlayInNextFrame(name, volume, maxAmountOnScene, pitch, chanell));
}

// The click that pauses the game is heard, for the pause silences only what has begun.
Routine SoundsManager::PlayInNextFrame(std::string name, float volume, int maxAmountOnScene, float pitch,
                                       SoundChanel chanell) {
  co_await NextFrame();
  auto count = [&](const auto& counts) {
    return static_cast<int>(std::count_if(sounds.begin(), sounds.end(), counts));
  };
  if (count([](const PlayingSound& sound) { return !sound.IsOver() && !sound.objectId; }) >= soundCountLimit) co_return;
  int sameNow = count([&](const PlayingSound& sound) { return !sound.IsOver() && sound.name == name; });
  if (maxAmountOnScene <= 0 || sameNow < maxAmountOnScene) Start(name, 0, volume, pitch, chanell);
}

void SoundsManager::PlayLoop(const std::string& name, int objectId, float volume, SoundChanel chanell) {
  if (instance && !instance->Find(name, objectId)) instance->Start(name, objectId, volume, 1, chanell);
}

void SoundsManager::Start(const std::string& name, int objectId, float volume, float pitch, SoundChanel chanell) {
  auto clips = variants.find(name);
  if (muteSound || clips == variants.end()) return;
  PlayingSound& sound = TakeFree();
  sound.name = name;
  sound.objectId = objectId;
  sound.chanell = chanell;
  AudioSource& source = *sound.source;
  source.clip = clips->second[static_cast<size_t>(Random::Shared().Range(0, static_cast<int>(clips->second.size())))];
  source.volume = volume;
  source.pitch = pitch;
  source.loop = objectId != 0;
  source.Play();
  if (chanell == SoundChanel::Fx && PauseStack::IsGamePaused()) source.Pause();
}

SoundsManager::PlayingSound& SoundsManager::TakeFree() {
  auto free = std::find_if(sounds.begin(), sounds.end(), [](const PlayingSound& sound) { return sound.IsOver(); });
  if (free != sounds.end()) return *free;
  return sounds.emplace_back(PlayingSound{object.Add<AudioSource>(), "", 0, SoundChanel::Default});
}

SoundsManager::PlayingSound* SoundsManager::Find(const std::string& name, int objectId) {
  for (PlayingSound& sound : sounds)
    if (!sound.IsOver() && sound.name == name && sound.objectId == objectId) return &sound;
  return nullptr;
}

void SoundsManager::StopSound(const std::string& name, int objectId) {
  if (!instance) return;
  if (PlayingSound* sound = instance->Find(name, objectId)) sound->source->Stop();
}

void SoundsManager::ReleaseAllSounds() {
  if (!instance) return;
  for (const PlayingSound& sound : instance->sounds) sound.source->Stop();
  BackgroundMusicStack.MoveTo(instance->Id());
}

void SoundsManager::MuteSound(bool value) {
  muteSound = value;
  for (const PlayingSound& sound : sounds) sound.source->mute = value;
  EventManager::soundStateChanged(value);
}

void SoundsManager::OnPauseChanged(bool isPaused) {
  for (const PlayingSound& sound : sounds) {
    if (!isPaused)
      sound.source->Resume();
    else if (sound.chanell != SoundChanel::Ui)
      sound.source->Pause();
  }
}
