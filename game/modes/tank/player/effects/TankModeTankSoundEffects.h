#pragma once
#include "game/core/sound/SoundName.h"
#include "runtime/object/Component.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

class AudioSource;
class Sound;
class TankModeTankMover;

// The engine's voice: a short entrance over a loop, both fading over to the next pair when the tank starts or stops.
class TankModeTankSoundEffects : public Component {
 public:
  SoundName engineStart, engineIdle, engineMoveForward, engineMoveBackward, engineMoveAcceleration;
  Ref<SceneObject> sourceTemplate;
  float transitionDuration = 0.2f;
  float entranceToLoopTransitionTime = 0.7f;  // the share of the entrance after which the loop comes in
  // The volume over a fade.
  Curve enterVolumeEase = Curve::Line(0, 1), exitVolumeEase = Curve::Line(1, 0);
  Curve enterLoopVolumeEase = Curve::Line(0, 1), exitLoopVolumeEase = Curve::Line(1, 0);
  FIELDS(TankModeTankSoundEffects, Component, engineStart, engineIdle, engineMoveForward, engineMoveBackward,
         engineMoveAcceleration, sourceTemplate, transitionDuration, entranceToLoopTransitionTime, enterVolumeEase,
         exitVolumeEase, enterLoopVolumeEase, exitLoopVolumeEase)

  void StartEngine();
  void StopEngine();
  void ChangeLoopSound(const std::string& entrance, const std::string& nextLoop);  // either may be empty

  void OnCreated() override;
  void OnDisabled() override { StopEngine(); }
  void OnDestroyed() override;

 private:
  // One of the two voices: what it plays now, and what it is still fading out.
  struct Layer {
    Ref<AudioSource> current, leaving;
    Tween enter, exit;
  };

  void OnMovingRight() { ChangeLoopSound(engineMoveAcceleration, engineMoveForward); }
  void OnMovingLeft() { ChangeLoopSound(engineMoveAcceleration, engineMoveBackward); }
  void OnStopsMoving() { ChangeLoopSound("", engineIdle); }
  void OnGamePauseChanged(bool isPaused);
  void OnSoundChanged(bool isMuted);

  void FadeIn(Layer& layer, const std::string& sound, bool loops, float delay, const Curve& ease);
  void FadeOut(Layer& layer, const Curve& ease);
  static void Release(Ref<AudioSource>& source);

  Ref<TankModeTankMover> mover;
  Layer entranceLayer, loopLayer;
  bool engineStarted = false;
};
