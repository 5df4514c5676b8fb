/*
 * Declares the engine sound of the shop's tank, built from two layers with a source and two tweens
 * each. StartEngine and StopEngine may be called directly or through the mode's event. Both act on
 * the same layers, and a start includes a stop.
 */
#pragma once
#include "game/core/sound/SoundName.h"
#include "game/shop/ShopModeSwitcher.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

class AudioSource;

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
    // Set while the layer is starting or playing; empty once a fade-out has taken the source over.
    Ref<AudioSource> source;
    Tween enter, exit;
  };

  void ApplyMode(ShopMode mode) { mode == ShopMode::Tank ? StartEngine() : StopEngine(); }
  void OnTankChanged();
  void FadeIn(Layer& layer, const std::string& sound, bool loops, const Curve& ease, float delay);
  void FadeOut(Layer& layer);

  Layer entrance, loop;
  // Holds the delayed first start, so that StopEngine can cancel it.
  Tween startEngineDelayer;
};
