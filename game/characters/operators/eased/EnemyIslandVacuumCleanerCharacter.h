/*
 * Extends the wheel operator with a second job, carrying rubbish, during which the weapon can keep
 * him from aiming. The overrides keep the visible stone in step with resets, flight, death and
 * forced animations.
 */
#pragma once
#include "game/characters/operators/eased/EnemyWithSteeringWheel.h"

namespace Logic::Character {

// Aims a vacuum cleaner, and carries the ball of rubbish that it makes to the mortar.
class EnemyIslandVacuumCleanerCharacter : public EnemyWithSteeringWheel {
 public:
  // Both must be assigned, for they are used without a null check.
  Ref<SceneObject> projectileOnWeapon, stoneInHands;
  FIELDS(EnemyIslandVacuumCleanerCharacter, EnemyWithSteeringWheel, projectileOnWeapon, stoneInHands)

  void ResetCharacter() override;
  void StartCharacterEscaping() override;
  void CharacteKilled() override;
  void BeginCharacterForcedAnim(CharacterAnimType type, const std::string& danceName) override;
  void StopCharacterForcedAnim(CharacterAnimType type) override;

  void StartMovingProjectileToMortar();
  void DisableRubbishProjectile() { projectileOnWeapon->SetActive(false); }
  void PutProjectileInMortar();
  void DisableAnimation();
  OPERATIONS(EnemyWithSteeringWheel, DisableRubbishProjectile, PutProjectileInMortar, DisableAnimation)

 private:
  // Goes to the animator's speed parameter when a carry starts, and again when it resumes after a
  // forced animation.
  static constexpr float carryingSpeed = 2;
  // True from the start of a carry until the projectile is put in the mortar.
  bool isMovingProjectile = false;
};

}  // namespace Logic::Character
