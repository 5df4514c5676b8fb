/*
 * Plays the engine of the shop's tank as two overlapping layers, a start sound and an idle loop,
 * and switches the exhaust with them. A mode change leads to StartEngine or StopEngine; starting
 * stops first, so old layers fade out while new ones fade in. Each layer borrows a pooled audio
 * source, which FadeOut takes from it and returns when the fade has ended. With sounds off,
 * neither starting nor stopping does anything.
 */
#include "game/core/pools/ObjectPools.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/player/effects/TankModeTankEngineParticles.h"
#include "game/modes/tankworld/garage/previews/TankShopHandler.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopModeSwitcher.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/audio/Sound.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

// The engine of the tank in the shop: it starts, idles and smokes.
class ShopTankSoundEffects : public Component {
 public:
  SoundName engineStart, engineIdle;
  Ref<SceneObject> sourceTemplate;
  float transitionDuration = 0.2f;
  float entranceToLoopTransitionTime = 0.7f;  // a share of the start's length
  Curve enterVolumeEase = Curve::Line(0, 1), enterLoopVolumeEase = Curve::Line(0, 1),
        exitVolumeEase = Curve::Line(0, 1);
  float stopFadeDuration = 0.5f;
  FIELDS(ShopTankSoundEffects, Component, engineStart, engineIdle, sourceTemplate, transitionDuration,
         entranceToLoopTransitionTime, enterVolumeEase, enterLoopVolumeEase, exitVolumeEase, stopFadeDuration)

  void StartEngine();
  void StopEngine();

  void OnStart() override;
  void OnDestroyed() override;

 private:
  struct Layer {
    Ref<AudioSource> source;
    Tween enter, exit;
  };

  void ApplyMode(ShopMode mode) { mode == ShopMode::Tank ? StartEngine() : StopEngine(); }
  void OnTankChanged();
  void FadeIn(Layer& layer, const std::string& sound, bool loops, const Curve& ease, float delay);
  void FadeOut(Layer& layer);

  Layer entrance, loop;
  Tween startEngineDelayer;
};

namespace {
bool IsShopSilent() { return !SoundsManager::instance->IsSoundsEnabled(); }

// Does nothing without a handler, a tank or engine particles, so callers need not check whether a
// tank stands in the shop.
void SetShopExhaust(bool smokes) {
  Ref<TankModeTankFacadeShop> tank = TankShopHandler::Current() ? TankShopHandler::Current()->CurrentTank() : nullptr;
  if (auto exhaust = tank ? tank->EngineParticles() : nullptr)
    smokes ? exhaust->EnableParticles() : exhaust->DisableParticles();
}

// Empties the caller's reference before the object goes back to the pool, so a second call with
// the same reference does nothing.
void ReleaseEngineSource(Ref<AudioSource>& source) {
  if (!source) return;
  source->Stop();
  ObjectPools::Return(std::exchange(source, nullptr)->object);
}
}  // namespace

void ShopTankSoundEffects::OnStart() {
  if (ShopManager::instance) ShopManager::instance->ModeSwitcher()->ShopModeChanged.Add(this, &Self::ApplyMode);
  // The first start waits 0.7 seconds. A mode change in the meantime reaches StopEngine, which
  // cancels the wait, so the engine is not started twice.
  startEngineDelayer = CallAfter(0.7f, Clock::Game, this, [this] { ApplyMode(ShopModeSwitcher::CurrentMode()); });
  if (TankShopHandler::Current()) TankShopHandler::Current()->CurrentTankChanged.Add(this, &Self::OnTankChanged);
}

// Pooled sources may outlive the scene, and the engine must not.
void ShopTankSoundEffects::OnDestroyed() {
  for (Layer* layer : {&entrance, &loop})
    if (layer->source) layer->source->Stop();
}

// The exhaust belongs to the tank and not to this component, so a newly shown tank must be
// switched on itself. The sound runs on.
void ShopTankSoundEffects::OnTankChanged() {
  if (!IsShopSilent()) SetShopExhaust(true);
}

void ShopTankSoundEffects::StartEngine() {
  if (IsShopSilent()) return;
  // Frees both layers first; FadeIn overwrites their sources, and the old ones would otherwise
  // play on with nobody to return them.
  StopEngine();
  FadeIn(entrance, engineStart, false, enterVolumeEase, 0);
  // Needs the clip that the line above gave to the entrance. With a start of 2 seconds and a share
  // of 0.7, the loop fades in after 1.4 seconds, over the end of the start sound.
  FadeIn(loop, engineIdle, true, enterLoopVolumeEase, entrance.source->clip->Length() * entranceToLoopTransitionTime);
  SetShopExhaust(true);
}

void ShopTankSoundEffects::StopEngine() {
  if (IsShopSilent()) return;
  startEngineDelayer.Kill();
  FadeOut(entrance);
  FadeOut(loop);
  SetShopExhaust(false);
}

void ShopTankSoundEffects::FadeIn(Layer& layer, const std::string& sound, bool loops, const Curve& ease, float delay) {
  Ref<AudioSource> source = layer.source = ObjectPools::GetOrCreate(sourceTemplate)->Get<AudioSource>();
  source->group = SoundsManager::instance->OutputTank().Output();
  source->clip = SoundsManager::LoadAsync(sound + "/1");
  source->loop = loops;
  // A pooled source may carry the volume of its last use, and the fade has to begin from silence.
  source->volume = 0;
  layer.enter = FieldTo(source, &AudioSource::volume, 1, transitionDuration)
                    .Ease(ease)
                    .Delay(delay)
                    .Owner(this)
                    .OnStart([source] { source->Play(); });
}

void ShopTankSoundEffects::FadeOut(Layer& layer) {
  // Completed and not killed, so that an earlier fade-out still running gets to its end handler
  // and gives its source back.
  layer.exit.Complete();
  // Both tweens write the same volume, and a loop still waiting for its delay must not start to
  // play after the stop.
  layer.enter.Kill();
  // The source moves from the layer into the end handler, so the layer can take a new one while
  // the old still fades.
  if (Ref<AudioSource> source = std::exchange(layer.source, nullptr))
    layer.exit =
        FieldTo(source, &AudioSource::volume, 0, stopFadeDuration).Ease(exitVolumeEase).OnEnd([source]() mutable {
          ReleaseEngineSource(source);
        });
}
