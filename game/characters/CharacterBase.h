#pragma once
#include "game/core/GameSide.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class Animator;
class AnimatorController;
class IDamageSource;
enum class DamageType : int;
namespace Logic::Projectile { class BaseProjectile; }
namespace Logic::Weapon { class WeaponGeneric; }
namespace View { class ObjectDisabler; }

namespace Logic::Character {

class CharacterPart;

// What strikes a stickman: character.CharacterHit({.hitForce = 40, .source = &stone})
struct CharacterHitArgs {
  float hitForce = 0;
  DamageType damageType{};
  Logic::Projectile::BaseProjectile* projectile = nullptr;  // that touched him
  IDamageSource* source = nullptr;
};

// A stickman who serves a weapon. His parts lie below him, and his animator moves them until he dies; then they fall as they will.
// His weapon calls InitCharacter once and ResetCharacter at each of its spawns, and hears of his death by CharacterKilled.
//
// A kind derives from this one and says how he follows the weapon's work. What he has nothing to do for he leaves out.
class CharacterBase : public Component {
 public:
  float stickmanMaxHP = 100;
  std::vector<Ref<CharacterPart>> partList;
  Ref<SceneObject> weaponControlHolder;  // what he holds the weapon by; it vanishes when he lets go
  float animationSpeedMultiplier = 1;    // how fast he follows the aim, in hundredths of the clip a frame
  bool optimizeStickmanPhysics = true;   // only his main parts can be touched while he lives
  bool isTakeDebrisDamage = true;
  std::string deathSoundName = "PlayerDeath";
  FIELDS(CharacterBase, Component, stickmanMaxHP, partList, weaponControlHolder, animationSpeedMultiplier, optimizeStickmanPhysics,
         isTakeDebrisDamage, deathSoundName)

  Event<Ref<CharacterBase>> Killed;

  // The weapon's work, as its crew hears of it.
  virtual void SetCharacterAnimationTime(float /*value*/) {}  // a new aim; what the value means is up to the weapon
  virtual void WeaponShooted() {}
  virtual void WeaponLoaded() {}
  // Leave the post: the weapon is lost. Nobody leaves the player's.
  virtual void StartCharacterEscaping();

  virtual void InitCharacter(Logic::Weapon::WeaponGeneric& weapon);
  virtual void ResetCharacter();
  virtual void CharacterHit(const CharacterHitArgs& hit);
  virtual void CharacteKilled();
  // The crew of an island jumps off, any other dies with its weapon.
  void CatapultDestroyed(bool isGroundWeapon);
  void EscapingProcess();
  void VictoryAnim();
  void ReleaseWeaponParts();  // what he holds of the weapon stays with it
  void ActivateRagdoll();
  OPERATIONS(Component, ActivateRagdoll)  // called by the clips of the jump, at its height

  GameSide Side() const { return gameSide; }
  Ref<Logic::Weapon::WeaponGeneric> ParentWeapon() const { return parentWeapon; }
  Ref<Animator> AnimatorController() const { return animatorController; }
  Ref<CharacterPart> Body() const;
  Ref<CharacterPart> Head() const;
  float StickmanHP() const { return stickmanHP; }
  bool IsKilled() const { return isKilled; }
  bool IsEscaping() const { return isEscaping; }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  // One frame of following the aim. It runs as long as he serves.
  virtual void AnimatorControll() {}

  float CurrentAnimationTime = 0;  // the point of the aiming clip that is shown
  float TargetAnimationTime = 0;   // the point that he moves to
  float animationSpeed = 0.01f;    // how far he gets in a frame
  Ref<Animator> animatorController;

 private:
  float stickmanHP = 0;
  GameSide gameSide = GameSide::None;
  bool isKilled = false, isEscaping = false, killingMessageSended = false;
  Ref<Logic::Weapon::WeaponGeneric> parentWeapon;
  Ref<View::ObjectDisabler> relatedDisabler;
  Ref<Transform> initialParent;
  Vector3 initialPosition, initialRotation;
};

}  // namespace Logic::Character
