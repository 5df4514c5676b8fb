#pragma once
#include <string>
#include <vector>

#include "game/modes/tankworld/levels/endless/StageEnds.h"
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

class Animator;
class AnimatorCallbacksAdapter;
class Body;
class EndlessStageBridgeDetonator;
class ParticleSystem;

// Ends one endless stage and begins the next. There it lets the tank across, and is blown up behind it.
class EndlessStageBridge : public Component, public ISpawnPoint, public IFinisPoint {
 public:
  // How it looks in one of its two roles.
  struct InitSettings {
    std::string StartAnimation;
    std::vector<Ref<SceneObject>> Enable;
    RECORD(StartAnimation, Enable)
  };

  Ref<Animator> animator;
  Ref<AnimatorCallbacksAdapter> callbacks;
  std::string activationTrigger = "prepare";
  Ref<EndlessStageBridgeDetonator> detonator;
  std::vector<Ref<Body>> bodies;
  Ref<Collider> mainCollider;  // the deck
  Ref<Animator> lampAnimator;
  Ref<ParticleSystem> lambParticles;
  Ref<AnimatorCallbacksAdapter> lampAnimatorCallbacks;
  std::string lampDeactivationTrigger = "disable";
  Ref<SceneObject> backWallCollider;
  Ref<Transform> leftPoint;
  InitSettings spawnPointSettings, finishPointSettings;
  FIELDS(EndlessStageBridge, Component, animator, callbacks, activationTrigger, detonator, bodies, mainCollider,
         lampAnimator, lambParticles, lampAnimatorCallbacks, lampDeactivationTrigger, backWallCollider, leftPoint,
         spawnPointSettings, finishPointSettings)

  void Initialize(ISpawnPoint::Role) override { Initialize(spawnPointSettings, finishPointSettings.Enable); }
  void Initialize(IFinisPoint::Role) override { Initialize(finishPointSettings, spawnPointSettings.Enable); }

  void Activate();
  Routine ActivateAndWaitFirstPhase();  // which ends with an event of its clip
  bool IsVisibleOnScreen() const;
  void ActivateBackWallCollider();  // just behind the view
  OPERATIONS(Component, ActivateBackWallCollider)

  void OnCreated() override;

 private:
  void Initialize(const InitSettings& state, const std::vector<Ref<SceneObject>>& toDisable);
  void OnFirstPhaseEnded(std::string);
  void OnLampOut(std::string);
  void BarGorge();
  void DestroyBridge();

  bool isWaitingForAnimationCallback = false;
};
