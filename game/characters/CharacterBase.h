#pragma once
#include "game/core/GameSide.h"
#include "runtime/object/SceneObject.h"

class AnimationController;
class Animator;
class ArmourModuleBase;
class IDamageSource;
enum class CharacterAnimType : int;
enum class DamageType : int;
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Weapon {
class WeaponGeneric;
}
namespace View {
class ObjectDisabler;
}

namespace Logic::Character {

class CharacterPart;

// A stickman who serves a weapon. His parts lie below him, and his animator moves them until he dies; then they fall as
// they will. His weapon calls InitCharacter once and ResetCharacter at each of its spawns, and hears of his death by
// CharacterKilled.
//
// A kind derives from this one and says how he follows the weapon's work. What he has nothing to do for he leaves out.
class CharacterBase : public Component {
 public:
  float stickmanMaxHP = 100;
  float animationSpeedMultiplier = 1;  // how fast he follows the aim, in hundredths of the aiming clip a frame
  FIELDS(CharacterBase, Component, stickmanMaxHP, animationSpeedMultiplier)

  virtual void InitCharacter(Logic::Weapon::WeaponGeneric& weapon);
  virtual void ResetCharacter();

  // The weapon's work, as its crew hears of it.
  virtual void SetCharacterAnimationTime(float /*value*/) {}  // a new aim; what the value means is up to the weapon
  virtual void WeaponShooted() {}
  virtual void WeaponLoaded() {}
  // The weapon is lost: the crew of an island jumps off, any other dies with it.
  void CatapultDestroyed(bool isGroundWeapon);

  // Without another source, the projectile is that.
  virtual void CharacterHit(float hitForce, Ref<Projectile::BaseProjectile> projectile = nullptr,
                            DamageType damageType = {}, bool isStuck = false, bool isPenetration = false,
                            bool mortarProjectile = false, bool isShieldPartPenetrate = false,
                            IDamageSource* source = nullptr);
  virtual void CharacteKilled();
  virtual void StartCharacterEscaping();
  void EscapingProcess();
  void VictoryAnim();
  void ActivateRagdoll();                 // he dies without a cry
  OPERATIONS(Component, ActivateRagdoll)  // the clips of the jump end with it

  ::GameSide GameSide() const { return gameSide; }
  Ref<Logic::Weapon::WeaponGeneric> ParentWeapon() const { return parentWeapon; }
  Ref<CharacterPart> Body() const;
  const std::vector<Ref<CharacterPart>>& PartList() const { return partList; }
  float StickmanHP() const { return stickmanHP; }
  bool IsKilled() const { return isKilled; }
  bool IsEscaping() const { return isEscaping; }
  float FrozenProtectionMultiplier() const { return 0; }  // Least form: he wears nothing against frost yet.
  Ref<ArmourModuleBase> ActiveArmour;                     // of a whole set, if he wears one

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  // At his post, with nothing else on his mind.
  bool IsServing() const;
  // One frame of his work, while he serves.
  virtual void AnimatorControll() {}
  // Shows the aiming clip, one step nearer to the target.
  void FollowAim();

  float CurrentAnimationTime = 0, TargetAnimationTime = 0;  // shares of the aiming clip
  Ref<Animator> animatorController;

 private:
  int PlayForcedAnim(CharacterAnimType type);  // one of several by chance: its number
  void ThrowOver();
  void LeaveRegistry();

  std::vector<Ref<CharacterPart>> partList;
  float stickmanHP = 0;
  ::GameSide gameSide = ::GameSide::None;
  bool isKilled = false, isEscaping = false;
  int animJumpNumber = 0;
  Ref<Logic::Weapon::WeaponGeneric> parentWeapon;
  Ref<AnimationController> oldAnimController;  // of his work
  Ref<View::ObjectDisabler> relatedDisabler;
  Ref<Transform> initialParent;
  Vector3 initialPosition, initialAngles, initialScale;
};

}  // namespace Logic::Character
