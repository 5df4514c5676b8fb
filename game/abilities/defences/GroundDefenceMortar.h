/*
 * Declares a ground defence that fires by itself at random intervals, with the settings of its
 * shots and the parts of its operator. The public overrides are the events that start, pause or
 * end the fire, and they all work through the private StartShooting and StopShooting. What is
 * pending sits in the routine handles, so stopping the fire means stopping those.
 */
#pragma once
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/defences/IGroundDefenceWithCharacters.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundName.h"
#include "game/core/values/RangedFloat.h"

ENUM_AHEAD(ProjectileType)
class AnimationClip;
class IInitializator;
namespace Logic::Character {
class CharacterFrozenEffect;
class CharacterRunner;
}  // namespace Logic::Character
namespace Logic::Character::Ragdoll {
class CharacterRagdoll;
}
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Part {

// A stickman behind sandbags, who lobs a shell somewhere into the field every few seconds.
class GroundDefenceMortar : public Defence::GroundDefenceBase, public IGroundDefenceWithCharacters {
 public:
  Ref<::Animator> mortarOperator;
  // Their lengths set the floor of shootRate and the moment at which the loading clip starts, so
  // other clips change the timing of the fire.
  Ref<AnimationClip> mortarOperatorShootPreparing, mortarOperatorShootrecharging;
  std::string mortarOperatorShootTrigger = "shoot";
  std::string mortarOperatorCancelShotTrigger = "cancel-shot";
  Ref<SceneObject> mortarRocket;  // the shell that he is seen to load
  Ref<SceneObject> mortarBarrel;
  Ref<Character::Ragdoll::CharacterRagdoll> mortarOperatorRagdoll;
  Ref<Character::CharacterRunner> mortarOperatorRunner;
  Ref<Character::CharacterFrozenEffect> mortarOperatorFreezable;
  RangedFloat deadOperatorLifetime{2, 4};
  ProjectileType projectile{};
  // The mass is set on the shell's body and also multiplies its launch velocity, so both change
  // together.
  float projectileScale = 1, projectileMass = 10;
  EffectManager::EffectsType shotEffect = EffectManager::EffectsType::None;
  // The shell starts here and shotEffect is shown here, so moving it moves both.
  Ref<Transform> projectilePosition;
  EffectManager::EffectsType shotAdditionalEffect = EffectManager::EffectsType::None;
  Ref<Transform> additionalEffectPosition;
  SoundName shotSound{"CannonShoot"};
  RangedFloat shootRate{4, 5};  // never shorter than the operator's two clips
  RangedFloat projectileFlyingDuration{2, 3};
  RangedFloat targetGroundRange{0.5f, 0.9f};  // shares of the way from the tower to the far edge of the view
  float shootRechargeShift = 0.2f;            // by so much his clips lag behind the shot
  FIELDS(GroundDefenceMortar, GroundDefenceBase, mortarOperator, mortarOperatorShootPreparing,
         mortarOperatorShootrecharging, mortarOperatorShootTrigger, mortarOperatorCancelShotTrigger, mortarRocket,
         mortarBarrel, mortarOperatorRagdoll, mortarOperatorRunner, mortarOperatorFreezable, deadOperatorLifetime,
         projectile, projectileScale, projectileMass, shotEffect, projectilePosition, shotAdditionalEffect,
         additionalEffectPosition, shotSound, shootRate, projectileFlyingDuration, targetGroundRange,
         shootRechargeShift)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void SpawnDefence(int index) override;
  void OnDestroyed() override;
  void Restore() override;
  void StopWorking() override;
  void DefenceFrozen() override;
  void DefenceUnfrozen() override;
  void DefenceDestroyed() override;
  void MarkUnavailable() override;

 private:
  void RememberOperator();
  // A win and a loss end the work alike.
  void OnGameEnded(bool /*isWin*/) { StopWorking(); }
  // Losing input drops a shot that is already counting down; once it is back, a new delay is
  // drawn.
  void OnInputActivationChanged(bool isActive) { isActive ? StartShooting() : StopShooting(); }
  void StartShooting();
  void ScheduleShot();
  void AnimateShot();
  void Shoot();
  void Launch(Projectile::BaseProjectile& shell);
  Vector2 DrawLandingPoint() const;
  void StopShooting();
  void KillOperator();

  // shootPreparer waits for input; after that animationDelayer and shootDelayer count down side by
  // side.
  RoutineHandle operatorDisabler, shootPreparer, shootDelayer, animationDelayer;
  // Gathered at each spawn and run on every shell before it is shot.
  std::vector<Ref<IInitializator>> projectileInitializators;
  // wasCanceled lasts until the next ScheduleShot, isStickmanRetreated until Restore.
  bool isStickmanRetreated = false, wasCanceled = false, isFrozen = false;
  // Empty until the first spawn, and never overwritten by a later one.
  std::optional<CachedValues> operatorCache;
};

}  // namespace Logic::Part
