/*
 * Plays the engine in two layers, a single entrance and a loop, and fades both over whenever the
 * mover reports a new direction or a stop. StartEngine subscribes to the mover and StopEngine
 * undoes it, with engineStarted keeping the two in pairs. On a change, each layer's current source
 * moves to its leaving slot, fades out there and goes back to the pool, while a new one fades in.
 */
#include "game/modes/tank/player/effects/TankModeTankSoundEffects.h"

#include "game/core/events/EventManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "runtime/audio/AudioSource.h"

namespace {
bool IsEngineMuted() { return !SoundsManager::instance || !SoundsManager::instance->IsSoundsEnabled(); }
}  // namespace

void TankModeTankSoundEffects::OnCreated() {
  mover = Get<TankModeTankMover>();
  // These two last from creation to destruction, so they also arrive while the component is
  // disabled; StartEngine then turns the call away by IsActive.
  PauseStack::PauseChanged.Add(this, &Self::OnGamePauseChanged);
  EventManager::soundStateChanged.Add(this, &Self::OnSoundChanged);
}

void TankModeTankSoundEffects::OnDestroyed() {
  PauseStack::PauseChanged.Remove(this, &Self::OnGamePauseChanged);
  EventManager::soundStateChanged.Remove(this, &Self::OnSoundChanged);
}

void TankModeTankSoundEffects::StartEngine() {
  if (engineStarted || IsEngineMuted() || !IsActive()) return;
  ChangeLoopSound(engineStart, engineIdle);
  mover->MovingRight.Add(this, &Self::OnMovingRight);
  mover->MovingLeft.Add(this, &Self::OnMovingLeft);
  mover->StopsMoving.Add(this, &Self::OnStopsMoving);
  engineStarted = true;
}

void TankModeTankSoundEffects::StopEngine() {
  // Clears the flag and reads its old value in one step, so a repeated stop, as from OnDisabled
  // after muting, does nothing.
  if (!std::exchange(engineStarted, false)) return;
  if (mover) {
    mover->MovingRight.Remove(this, &Self::OnMovingRight);
    mover->MovingLeft.Remove(this, &Self::OnMovingLeft);
    mover->StopsMoving.Remove(this, &Self::OnStopsMoving);
  }
  // The fades are killed before their sources are returned, or they would go on changing the
  // volume of a source that the pool may have handed to someone else.
  for (Layer* layer : {&entranceLayer, &loopLayer}) {
    layer->enter.Kill();
    layer->exit.Kill();
    Release(layer->current);
    Release(layer->leaving);
  }
}

void TankModeTankSoundEffects::ChangeLoopSound(const std::string& entrance, const std::string& nextLoop) {
  if (IsEngineMuted()) return;
  FadeOut(entranceLayer, exitVolumeEase);
  FadeOut(loopLayer, exitLoopVolumeEase);
  if (!entrance.empty()) FadeIn(entranceLayer, entrance, false, 0, enterVolumeEase);
  // FadeOut has just emptied this slot, so it is filled only if a new entrance was given. An
  // entrance of 2 s with a share of 0.7 brings the loop in after 1.4 s; with none the loop starts
  // at once.
  Ref<Sound> opening = entranceLayer.current ? entranceLayer.current->clip : nullptr;
  float delay = opening ? opening->Length() * entranceToLoopTransitionTime : 0;
  if (!nextLoop.empty()) FadeIn(loopLayer, nextLoop, true, delay, enterLoopVolumeEase);
}

// It begins to play with its fade, which stands still in a pause.
void TankModeTankSoundEffects::FadeIn(Layer& layer, const std::string& sound, bool loops, float delay,
                                      const Curve& ease) {
  // This overwrites the slot, so FadeOut must have emptied it first, or the old source would never
  // be returned.
  Ref<AudioSource> source = layer.current = ObjectPools::GetOrCreate(sourceTemplate)->Get<AudioSource>();
  source->group = SoundsManager::instance->OutputTank().Output();
  source->clip = SoundsManager::LoadAsync(sound + "/1");
  source->loop = loops;
  source->volume = 0;
  layer.enter =
      Tween::Make(source, transitionDuration, [source, ease](float share) { source->volume = ease.At(share); })
          .Ease(Ease::Linear)
          .Delay(delay)
          .OnStart([source] { source->Play(); });
}

void TankModeTankSoundEffects::FadeOut(Layer& layer, const Curve& ease) {
  // Both fades write the same volume, so the one coming in has to end before the one going out
  // begins.
  layer.enter.Kill();
  if (!layer.current) return;
  // An older fade is finished before its slot is taken, as its OnEnd is what returns the source in
  // leaving.
  layer.exit.Complete();
  Ref<AudioSource> source = layer.leaving = std::exchange(layer.current, nullptr);
  // Starts from the volume reached so far, to avoid a jump: a source caught at 0.4 is at 0.2
  // halfway along a straight curve.
  auto fade = [source, ease, from = source->volume](float share) { source->volume = from * ease.At(share); };
  layer.exit = Tween::Make(source, transitionDuration, fade).Ease(Ease::Linear).Owner(this).OnEnd([&layer] {
    Release(layer.leaving);
  });
}

void TankModeTankSoundEffects::Release(Ref<AudioSource>& source) {
  if (!source) return;
  source->Stop();
  ObjectPools::Return(source->object);
  source = nullptr;
}

// The fades run in game time, and stop by themselves.
void TankModeTankSoundEffects::OnGamePauseChanged(bool isPaused) {
  for (const Ref<AudioSource>& source :
       {entranceLayer.current, entranceLayer.leaving, loopLayer.current, loopLayer.leaving})
    if (source) isPaused ? source->Pause() : source->Resume();
}

void TankModeTankSoundEffects::OnSoundChanged(bool isMuted) { isMuted ? StopEngine() : StartEngine(); }
