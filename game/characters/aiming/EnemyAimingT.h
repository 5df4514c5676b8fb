/*
 * Declares the control that turns a figure with a bow into a weapon of the tower. The tower drives
 * it through ITowerWeaponController, from InitializeControl and PrepareNextShoot to StopShooting,
 * and BowRig supplies the limbs and the bow. Frost, death and the leave to shoot are separate
 * flags beside the running routines, so a change to one of them does not by itself alter the
 * others.
 */
#pragma once
#include "game/characters/aiming/BowRig.h"
#include "game/combat/damage/IHasCooldownMultipliers.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"

class Animator;
class FrozenCharacterPart;

namespace Logic::Character {

class CharacterBase;

// The archer in a slot of the player's tower. He picks an enemy by chance and shoots to the right; slow motion does not
// slow him.
class EnemyAimingT : public Component,
                     public Towers::ITowerWeaponController,
                     public IHasCooldownMultipliers,
                     public BowRig {
 public:
  Ref<CharacterBase> characterControl;  // may be nobody
  Ref<SceneObject> arrow;               // the one that is seen on the string
  FIELDS(EnemyAimingT, Component, characterControl, R_arm, L_arm, R_arm_part, L_arm_part, head, bow, bow_point,
         R_arm_spr_rnd, bowstring, arrow, minShotDelay, maxShotDelay)

  Ref<Towers::TowerWeapon> GetTowerWeapon() const override { return towerControl; }
  Ref<SceneObject> GetSceneObject() const override { return object; }
  void InitializeControl(Towers::TowerWeapon& towerWeapon) override;
  void PrepareNextShoot() override;
  void StopShooting() override;
  // Sets the flag and nothing else; KillEnemy is a separate call, which clips can reach through
  // OPERATIONS.
  void Kill() override { isKilled = true; }
  void OnPartFrozen(Towers::TowerWeaponPart& part, float duration) override;
  void Repair() override;
  // The pointer leads into this object, so nobody may keep it longer than the archer exists.
  ExtraValuesCollection* CooldownMultipliers() override { return &cooldownMultipliers; }

  void StartShooting() { isCanShooting = true; }
  void SetFrozen(float duration);
  void VictoryAnim();
  void KillEnemy();
  // Slows the whole game to a fifth, not just him: one real second becomes 0.2 of a game second.
  void PauseGame() { Time::scale = 0.2f; }
  OPERATIONS(Component, StartShooting, KillEnemy, PauseGame)

 private:
  bool IsOut() const;
  void AimAfter(float least, float most);
  void FindAngleAndPower();
  // May come back empty, so test it before use.
  static std::optional<Vector2> PickEnemyTarget();
  Routine Rotate();
  void MirrorArm(bool mirrored);
  void RotateHandsAndBow(float bowAngle, float draw);
  void LaunchingArrow();
  float GetPowerOffset() const;
  void FindForce();
  Routine StayFrozen(float duration);
  void Thaw();
  void PrepareVictoryAnim();

  Ref<Towers::TowerWeapon> towerControl;
  Ref<Animator> animatorController;
  std::vector<Ref<FrozenCharacterPart>> frozenParts;
  ExtraValuesCollection cooldownMultipliers;
  // One handle for each routine, so that one can be stopped without the rest.
  RoutineHandle aiming, rotating, launching, freeze;
  bool isFrozen = false, isKilled = false;
  bool isCanShooting = true;
  bool isArmMirrored = false;
};

}  // namespace Logic::Character
