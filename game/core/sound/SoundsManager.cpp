/*
 * Plays sounds on pooled objects below the manager and finds them again by object name. The
 * overloads of PlaySound end in Play, which checks the limits, chooses a clip and hands it to
 * StartSound; returning the object to its pool stops the sound. Two counters, one for all that
 * don't loop and one per name, go up on the way in and come down through SoundDestroyed, so the
 * two sides must match. Music is kept apart: it follows the top of its stack, and pausing and
 * volume changes pass it by.
 */
#include "game/core/sound/SoundsManager.h"

#include "game/combat/effects/SoundSource.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundName.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/core/util/TweenUtils.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/Log.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/object/Scene.h"

void SoundsManager::OnCreated() {
  // The first manager stays; a later one sets up nothing.
  if (instance) return;
  instance = this;
  Scenes::Keep(object);
  LoadAllSoundData();
  // The manager is kept across scenes, so the pool of its sounds must survive their loading too.
  if (!ObjectPools::HasPoolFor(SoundSourceLink))
    ObjectPools::InitializePool(SoundSourceLink, {.destroyPoolOnSceneLoaded = false});
  EventManager::AddListener(GameEventType::ON_GAME_PAUSED, this, &SoundsManager::OnGamePaused);
  EventManager::AddListener(GameEventType::ON_GAME_UNPAUSED, this, &SoundsManager::OnGameUnpaused);
  BackgroundMusicStack.Clear();
  // The listener has to be there before the first request, or the change of the top item would go
  // unheard.
  BackgroundMusicStack.TopItemChanged.Add(this, &SoundsManager::OnTopMusicChanged);
  BackgroundMusicStack.PlayBackgroundMusic(*this);
}

void SoundsManager::PlaySound(const std::string& name, SoundOptions options) {
  // Starts a frame later, so the name and options are captured by copy, and LastSource doesn't yet
  // hold this sound on return.
  InvokeSkipOneFrame(instance, [name, options] { PlaySound(name, SoundRepeat::Once, options); });
}

void SoundsManager::PlaySound(const std::string& name, SoundRepeat loop, SoundOptions options) {
  Play({name, "", 0, loop == SoundRepeat::Loop, options});
}

void SoundsManager::PlayLoop(const std::string& name, int objectID, SoundOptions options) {
  PlaySound(name, objectID, SoundRepeat::Loop, options);
}

void SoundsManager::PlaySound(const std::string& name, int objectID, SoundRepeat loop, SoundOptions options) {
  // One object has a given sound once at a time: a repeated call while it plays does nothing.
  if (!IsSoundExist(name, objectID)) Play({name, "", objectID, loop == SoundRepeat::Loop, options});
}

void SoundsManager::PlaySound(const std::string& name, const std::string& target, int objectID, SoundRepeat loop,
                              SoundOptions options) {
  if (!target.empty() && !IsSoundExist(name, objectID))
    Play({name, target, objectID, loop == SoundRepeat::Loop, options});
}

void SoundsManager::PlaySound(const PlaySoundSettings& settings, SpamTresholdCoroutineHolder& tresholder,
                              float spamTimeTreshold) {
  // The empty delayed call serves as a timer. With a threshold of 0.1 seconds, calls at 0, 0.05
  // and 0.12 play the first and the third.
  if (tresholder.Tresholder) return;
  tresholder.Tresholder = InvokeDelayed(CoroutineHolder::OneScene(), spamTimeTreshold, [] {});
  PlaySound(settings);
}

void SoundsManager::Play(const Request& request) {
  if (!instance || request.name.empty() || instance->muteSound) return;
  SoundsManager& manager = *instance;
  // Cleared before the checks below, so that a request they turn down doesn't leave the previous
  // sound here.
  manager.LastSource = nullptr;
  // Loops are exempt here just as they are left out of currentSoundCount.
  if (manager.limitSounds && !request.loop && manager.currentSoundCount >= manager.soundCountLimit) return;
  Ref<Sound> clip = manager.ChooseClip(request);
  if (!clip) SoundNames().Check(request.name);
  // CountIn comes last because it raises the count of the name; without a clip no sound would
  // start that could lower it again.
  if (clip && manager.CountIn(request)) manager.StartSound(request, clip);
}

Ref<Sound> SoundsManager::ChooseClip(const Request& request) const {
  // Bundles go before the loaded sounds, and a bundle that lacks the variant leaves the search to
  // the next.
  for (const SoundDataBundleGroup& group : bundleSounds)
    if (Ref<Sound> clip = group.GetSound(request.name, request.target)) return clip;
  return FindSoundClip(loadedSoundData, request.name, request.target);
}

// False when as many of its name play as it allows.
bool SoundsManager::CountIn(const Request& request) {
  if (request.options.maxAmountOnScene <= 0) return true;
  // A new name starts at 0. With a maximum of 2, the first two requests raise it to 1 and 2, and
  // the third is refused.
  int& amount = AmountSoundsOnScene[request.name];
  if (amount >= request.options.maxAmountOnScene) return false;
  amount++;
  return true;
}

void SoundsManager::StartSound(const Request& request, Ref<Sound> clip) {
  Ref<SceneObject> sound = ObjectPools::WithInit(SoundSourceLink).WithParent(transform).GetOrCreate();
  // FindSound depends on this name and on the parent. "shot" for object 7 ends in "shot7"; an id
  // of 0 adds nothing.
  sound->SetName(parentNameSounds + request.name + (request.objectID ? std::to_string(request.objectID) : ""));
  Ref<SoundSource> soundSource = sound->Get<SoundSource>();
  if (!soundSource) {
    AmountSoundsOnScene.erase(request.name);
    DisableSoundSource(sound);
    return GameMessages::Report("[SOUND MANAGER] SoundSource on object" + SoundSourceLink->Name() + " is not found!");
  }
  soundSource->SoundName = request.name;
  // Must agree with the increment below, since SoundDestroyed lowers the count only for sounds
  // within the limit.
  soundSource->includedInLimit = !request.loop;
  soundSource->chanell = request.options.chanell;

  AudioSource& source = *soundSource->Source;
  source.clip = clip;
  source.group = fxOutput.Output();
  source.loop = request.loop;
  source.volume = request.options.volume;
  source.pitch = request.options.pitch;
  source.Play();

  // A loop gets no timed return and plays until somebody stops it.
  if (!request.loop) {
    currentSoundCount++;
    // At a time scale of 0 a delay in game time would not run out, so real time is used.
    if (Time::scale == 0)
      ObjectPools::ReturnDelayedUnscaled(sound, clip->Length());
    else
      ObjectPools::ReturnDelayed(sound, clip->Length());
  }
  // The pause was announced before this sound existed, so it is held here, and OnGameUnpaused
  // resumes it.
  if (PauseStack::IsGamePaused() && request.options.chanell == SoundChanel::Fx) source.Pause();
  LastSource = soundSource;
}

void SoundsManager::SoundDestroyed(const std::string& soundName, bool inLimit) {
  if (!instance) return;
  std::map<std::string, int>& amounts = instance->AmountSoundsOnScene;
  // A name played without a maximum may have no entry, so a missing one is no error.
  if (auto amount = amounts.find(soundName); amount != amounts.end() && --amount->second <= 0) amounts.erase(amount);
  if (inLimit) instance->currentSoundCount--;
}

void SoundsManager::DisableSoundSource(Ref<SceneObject> source) {
  if (source) ObjectPools::Return(source);
}

Ref<AudioSource> SoundsManager::FindSound(const std::string& nameAndId) {
  Ref<Transform> child = instance ? instance->transform.Find(parentNameSounds + nameAndId) : nullptr;
  return child ? child->Get<AudioSource>() : nullptr;
}

bool SoundsManager::IsSoundExist(const std::string& name, int objectID) {
  return static_cast<bool>(FindSound(name + std::to_string(objectID)));
}

float SoundsManager::GetSoundDuration(const std::string& soundName) {
  Ref<AudioSource> source = FindSound(soundName);
  // Knows only a sound that has an object at the moment; for others it gives 0.
  return source && source->clip ? source->clip->Length() : 0;
}

void SoundsManager::PauseSound(const std::string& soundName) {
  if (Ref<AudioSource> source = FindSound(soundName)) source->Pause();
}

void SoundsManager::UnPauseSound(const std::string& soundName) {
  if (Ref<AudioSource> source = FindSound(soundName)) source->Resume();
}

void SoundsManager::StopSound(const std::string& soundName) {
  if (Ref<AudioSource> source = FindSound(soundName)) DisableSoundSource(source->object);
}

void SoundsManager::StopSound(const std::string& name, int objectID, float fadeDuration) {
  Ref<AudioSource> source = FindSound(name + std::to_string(objectID));
  if (!source) return;
  if (fadeDuration <= 0) return DisableSoundSource(source->object);
  // The instance needs no check here: without it FindSound would have found nothing.
  instance->FadeOut(source, fadeDuration);
}

void SoundsManager::FadeOut(Ref<AudioSource> source, float duration) {
  // Stopped meanwhile, the object may already play another sound.
  auto isSameSound = [source, use = source->object.Deactivations()] { return source->object.Deactivations() == use; };
  auto show = [=, volume = source->volume](float share) {
    // Scales the volume from the start of the fade: 0.8 is down to 0.6 at a share of 0.25.
    if (isSameSound()) source->volume = volume * (1 - share);
  };
  // Finished fades are dropped here, so the list doesn't grow with each one; the rest are kept for
  // ReleaseAllSounds to kill.
  std::erase_if(faders, [](Tween fader) { return !fader; });
  faders.push_back(Utils::TweenUtils::Interpolate(show, duration).Owner(source).OnEnd([=] {
    if (isSameSound()) DisableSoundSource(source->object);
  }));
}

// Matches the whole object name: "shot" stops the sounds without an id, but not "shot7".
void SoundsManager::StopAllSoundsByName(const std::string& name) {
  if (!instance) return;
  for (const Ref<Transform>& child : instance->transform.Children())
    if (child->Name() == parentNameSounds + name) DisableSoundSource(child->object);
}

void SoundsManager::ReleaseAllSounds() {
  if (!instance) return;
  for (const Ref<AudioSource>& source : instance->SourcesBesideMusic()) {
    // The prefix tells the pool's objects, which go back to it, from other sources below the
    // manager, which are destroyed.
    if (source->Name().starts_with(parentNameSounds))
      DisableSoundSource(source->object);
    else
      Destroy(Ref<SceneObject>(source->object));
  }
  instance->ReleaseStackMusic();
  for (Tween fader : std::exchange(instance->faders, {})) fader.Kill();
}

std::vector<Ref<AudioSource>> SoundsManager::SourcesBesideMusic() const {
  // Makes a new list, so callers may return or destroy the objects while they walk through it.
  return Where(GetAllBelow<AudioSource>(), [this](Ref<AudioSource> source) { return source != currentMusic; });
}

void SoundsManager::OnGamePaused(const Hashtable&) {
  // A source without a SoundSource has no channel and is paused like the rest.
  for (const Ref<AudioSource>& source : SourcesBesideMusic())
    if (Ref<SoundSource> sound = source->Get<SoundSource>(); !sound || sound->chanell != SoundChanel::Ui)
      source->Pause();
}

void SoundsManager::OnGameUnpaused(const Hashtable&) {
  Log::Note("On game unpaused");
  for (const Ref<AudioSource>& source : SourcesBesideMusic()) source->Resume();
}

void SoundsManager::MuteSound(bool value) {
  // The factor silences what already plays, and muteSound turns new requests away. AudioOutput
  // raises 0 to 0.001, which gives about -138 decibels.
  fxOutput.VolumeMultipliers().Set(Id(), value ? 0 : 1);
  muteSound = value;
  EventManager::soundStateChanged(value);
}

void SoundsManager::SaveVolumeSounds() {
  volumeSounds.clear();
  // Sources of the same name share one entry, and the first one's volume is kept.
  for (const Ref<AudioSource>& source : SourcesBesideMusic()) volumeSounds.emplace(source->Name(), source->volume);
}

void SoundsManager::SoundVolume(float volume, bool isVolumeUp) {
  // Lower once, then raise: each lowering takes the present volumes as those to come back to. A
  // source whose name was not saved keeps its volume.
  if (!isVolumeUp) SaveVolumeSounds();
  for (const Ref<AudioSource>& source : SourcesBesideMusic())
    if (auto saved = volumeSounds.find(source->Name()); saved != volumeSounds.end())
      source->volume = isVolumeUp ? saved->second : volume;
}
