/*
 * Declares the control of a spearman's throws, with the aim itself coming from BallisticAim. Its
 * owner calls InitializeControl before PrepareNextShoot, for the character is asked about frost
 * and forced clips at each step. The operations are there for clips and events to call by name.
 */
#pragma once
#include "game/characters/aiming/BallisticAim.h"

class AnimationClip;
class Animator;
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Character {

class CharacterBase;

// Runs a spearman's throws. It leans him back to the angle; the throw is a clip, which calls LaunchSimpleSpear.
class EnemySpearmanAiming : public Component, public BallisticAim {
 public:
  Ref<Transform> r_arm_part, head, body, rotate_point;
  Ref<SceneObject> spear;   // the one in his hand
  Ref<SceneObject> bullet;  // the template of those that fly
  Ref<Animator> anim;
  Ref<AnimationClip> spear_throw_anim;
  FIELDS(EnemySpearmanAiming, Component, r_arm_part, head, body, rotate_point, spear, bullet, anim, spear_throw_anim,
         minShotDelay, maxShotDelay)

  void InitializeControl(CharacterBase& character);
  // Clears the aim but leaves a waiting throw alone; StopShooting is the one that deals with the
  // routines.
  void ResetShhoting() { angle = 0, pauseBegan = 0; }
  void SetEnemyStupid(bool stupid) { isStupid = stupid; }

  void PrepareNextShoot();
  void FindAngleAndPower();
  Routine Rotate();
  void RotateHandsAndBow(float bodyAngle);
  void LaunchSpear();
  void LaunchSimpleSpear();
  void PlaySoundShoot();
  void ShowSpear();
  void StopShooting() { StopRoutines(), pauseBegan = 0; }

  void Freeze();
  void UnFreeze();
  void KillEnemy();
  void ReleaseSpearAfterDeath();
  OPERATIONS(Component, LaunchSimpleSpear, PlaySoundShoot, ShowSpear, Freeze, UnFreeze, KillEnemy)

  void OnFrame() override;

 private:
  Routine UntilFree();
  void TakeSpearFromHand();
  void DressSpear(SceneObject& which) const;
  float GetPowerOffset() const;

  Ref<CharacterBase> characterControl;
  // The copy made last; the next throw or a spear knocked from his hand replaces it.
  Ref<Projectile::BaseProjectile> spearInstance;
  RoutineHandle delaying;
  bool is_Dead = false, is_frozen = false, isStupid = false;
  bool isAlreadyShooted = false;
  // Set when ShowSpear came during frost or a forced clip; UnFreeze then calls it again.
  bool show_spear_after_freeze = false;
};

}  // namespace Logic::Character
