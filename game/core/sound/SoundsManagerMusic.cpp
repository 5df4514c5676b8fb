#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/object/Scene.h"

namespace {
constexpr float stackFadeSeconds = 1;
constexpr float directFadeSpeed = 3;
constexpr float inaudibleMusic = 0.05f;
}  // namespace

// In real time, so that no pause holds a change of music back. Each goes on from how loud it is: a wish that is taken
// back within the fade, as between two windows, would else bring a burst of the other music.
void SoundsManager::OnTopMusicChanged(const MusicWish&, const MusicWish& newItem) {
  musicFader.Kill();
  Ref<AudioSource> incoming = newItem ? StackSourceFor(newItem->value.MusicName) : nullptr;
  if (incoming) incoming->Resume();

  std::vector<std::pair<Ref<AudioSource>, float>> loudBefore;
  for (const auto& [name, source] : sources)
    if (source) loudBefore.emplace_back(source, source->volume);
  float loudAfter = newItem ? newItem->value.Volume : 0;
  auto show = [=](float share) {
    for (const auto& [source, before] : loudBefore)
      if (source) source->volume = Lerp(before, source == incoming ? loudAfter : 0.0f, share);
  };
  musicFader = Tween::Make(this, stackFadeSeconds, show).Clock(Clock::Real).OnEnd([=] {
    for (const auto& [source, before] : loudBefore)
      if (source && source != incoming) source->Pause();
  });
}

bool SoundsManager::MayStartMusic(const std::string& name) const {
  return Logic::Global::DataManager::GetMusicState() && !muteMusic && !name.empty();
}

Ref<AudioSource> SoundsManager::StackSourceFor(const std::string& name) {
  if (!MayStartMusic(name)) return nullptr;
  Ref<AudioSource>& source = sources[name];
  if (!source) source = StartMusicSource(name, nullptr, 0);
  return source;
}

// Nothing when there is no such music.
Ref<AudioSource> SoundsManager::StartMusicSource(const std::string& name, Ref<Transform> parent, float volume) {
  Ref<Sound> clip = LoadAsync(name + "/background");
  if (!clip) return nullptr;
  AudioSource& source = SceneObject::Create(parentNameMusic + name, parent).Add<AudioSource>();
  if (!parent) Scenes::Keep(source.object);
  source.clip = clip;
  source.group = musicOutput.Output();
  source.loop = true;
  source.volume = volume;
  source.Play();
  return source;
}

// What still fades out is not cut off; the next release finds it silent.
void SoundsManager::ReleaseStackMusic() {
  MusicWish top = BackgroundMusicStack.Top();
  for (auto& [name, source] : sources)
    if (source && !source->IsPlaying() && !(top && top->value.MusicName == name))
      Destroy(Ref<SceneObject>(std::exchange(source, {})->object));
  BackgroundMusicStack.MoveTo(*this);
}

void SoundsManager::OnDestroyed() {
  for (const auto& [name, source] : sources)
    if (source) Destroy(Ref<SceneObject>(source->object));
}

void SoundsManager::StopMusic() {
  if (currentMusic) Destroy(Ref<SceneObject>(currentMusic->object));
  BackgroundMusicStack.Clear();
}

void SoundsManager::MuteMusic(bool value) {
  muteMusic = value;
  if (currentMusic) currentMusic->mute = value;
}

void SoundsManager::PlayMusic(const std::string& name) {
  if (!MayStartMusic(name)) return;
  Ref<AudioSource> music = StartMusicSource(name, transform, currentMusic ? 0 : musicVolume);
  if (!music) return;
  if (lastMusic) Destroy(Ref<SceneObject>(lastMusic->object));  // nothing would fade it out any more
  lastMusic = std::exchange(currentMusic, music);
}

void SoundsManager::StopMusic(const std::string& name) {
  Ref<Transform> music = transform.Find(parentNameMusic + name);
  if (!music) return;
  music->SetParent(nullptr);
  Destroy(Ref<SceneObject>(music->object));
}

void SoundsManager::MusicVolume(float volume) {
  musicVolume = volume;
  if (currentMusic) currentMusic->volume = volume;
}

void SoundsManager::MusicVolumeFade(float volume, float duration) {
  musicVolume = volume;
  musicVolumeFader.Kill();
  if (currentMusic) musicVolumeFader = FieldTo(currentMusic, &AudioSource::volume, volume, duration).Clock(Clock::Real);
}

// The music that is played directly takes over from the one before it.
void SoundsManager::OnLateFrame() {
  if (musicVolumeFader) return;
  float share = lastMusic ? directFadeSpeed * Time::frame : 1;
  if (currentMusic) currentMusic->volume = Lerp(currentMusic->volume, musicVolume, share);
  if (!lastMusic) return;
  lastMusic->volume = Lerp(lastMusic->volume, 0.0f, share);
  if (lastMusic->volume < inaudibleMusic) Destroy(Ref<SceneObject>(lastMusic->object));
}
