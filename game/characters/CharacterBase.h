#pragma once
#include <map>
#include <memory>

#include "game/characters/CharacterArmourLogic.h"
#include "game/combat/damage/IHasHealth.h"
#include "game/combat/dot/IDotCompatible.h"
#include "game/core/GameSide.h"
#include "game/core/sound/SoundName.h"
#include "runtime/object/SceneObject.h"

class AnimationController;
class Animator;
class CancellationToken;
class ClothesSetData;
class Electriciable;
class FrozenCharacterPart;
class IDamageSource;
class PartFrozenDependency;
class WeaponPart;
enum class CharacterAnimType : int;
enum class DamageType : int;
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Shield {
class ShieldBase;
}
namespace Logic::Weapon {
class WeaponGeneric;
}
namespace View {
class ObjectDisabler;
}

namespace Logic::Character {

class CharacterClothes;
class CharacterHat;
class CharacterLinker;
class CharacterPart;
class CharacterRessettablePart;

// What becomes of a stickman whose unit is caught in a bubble.
struct BubblesSettings {
  bool isStopAnim = true;
  bool isKilledCharacterAfterFall = false;
  bool isMustHaveBubble = false;  // a small one of his own
  RECORD(isStopAnim, isKilledCharacterAfterFall, isMustHaveBubble)
};

// A stickman who serves a weapon. His parts lie below him, and his animator moves them until he dies; then they fall as
// they will. His weapon calls InitCharacter once and ResetCharacter at each of its spawns, and hears of his death by
// CharacterKilled. A kind derives from this one and says how he follows the weapon's work.
class CharacterBase : public Component, public IHasHealth, public IElectriciableProvider {
 public:
  struct DeathValidationEventArgs {
    bool isDead = true;  // whoever clears it must bring him back
    bool isInvulnerability = false;
    Ref<CharacterBase> character;
  };

  bool optimizeStickmanPhysics = true;  // while he lives, only his main parts can be touched
  BubblesSettings bubblesSettings;
  Ref<CharacterLinker> characterLinker;
  std::vector<Ref<WeaponPart>> shieldParts;  // they block hits until one of them breaks
  Ref<CharacterClothes> clothes;
  std::vector<Ref<CharacterPart>> partList;  // this and the next: all below him, unless content names them
  std::vector<Ref<CharacterRessettablePart>> ressetableParts;
  Ref<SceneObject> weaponControlHolder;  // what ties him to his weapon
  bool needInvertEscapingAnimation = false;
  bool isIgnoreDancing = false;
  bool isDancingRotate = true;        // he dances as tilted as his vehicle is
  bool isForceDancingRotate = false;  // also on what is no vehicle
  Vector2 dancingPositionOffset;
  bool isDancingSortingOrderOffset = false;  // he dances in front of his weapon
  bool isNeedIgnoreAnyPartFrozen = false;    // his unit drives on while he is frozen
  bool isMultiplyHealthWithUpgrade = false;
  SoundName deathSoundName = "PlayerDeath";
  bool isTakeDebrisDamage = true;
  float stickmanMaxHP = 100;
  bool isCanFreezing = true;
  float animationSpeedMultiplier = 1;  // how fast he follows the aim, in hundredths of the aiming clip a frame
  FIELDS(CharacterBase, Component, optimizeStickmanPhysics, bubblesSettings, characterLinker, shieldParts, clothes,
         partList, ressetableParts, weaponControlHolder, needInvertEscapingAnimation, isIgnoreDancing, isDancingRotate,
         isForceDancingRotate, dancingPositionOffset, isDancingSortingOrderOffset, isNeedIgnoreAnyPartFrozen,
         isMultiplyHealthWithUpgrade, deathSoundName, isTakeDebrisDamage, stickmanMaxHP, isCanFreezing,
         animationSpeedMultiplier)

  Event<CharacterBase&> Frozen, Killed;
  Event<CharacterBase&> ForceAnimatonStartRequested, ForceAnimatonEndRequested;  // also when he refuses
  Event<DeathValidationEventArgs&> DeathValidation;

  bool IsNotDancingPlay = false;  // skills keep him out of a dance by it
  bool isUnderLigtning = false;
  bool IsInvulnerability = false;    // a full shield of his side stands
  std::string HitCharacterPartName;  // where the shot struck that would take his last hit points
  int OldAnimatorState = 0;          // where his work goes on after a forced animation
  float lastAnimatorSpeed = 1;
  float CurrentAnimationTime = 0, TargetAnimationTime = 0;  // shares of the aiming clip
  float animationSpeed = 0;                                 // the step from the one to the other
  bool readyForShooting = false;

  // His lives.
  virtual void InitCharacter(Logic::Weapon::WeaponGeneric& weapon);
  virtual void ResetCharacter();
  void SetUpgradeState(const std::string& weaponName, int upgrade);
  void ResetToSpawnState();
  void ResetPosition();
  void UpdateOldAnimatorController();
  void LoadAllPArts();
  void EditorSetDanceOffset();
  void PreviewPlayerClothes(CharacterBodyRegion region, Ref<ClothesSetData> data);
  void CancelPreviewPlayerClothes();

  // The weapon's work, as its crew hears of it.
  virtual void SetCharacterAnimationTime(float value) = 0;  // a new aim; what the value means is up to the weapon
  virtual void WeaponShooted() = 0;
  virtual void WeaponLoaded() = 0;
  virtual bool CanPlayPreShootAnimation() { return true; }
  void SetAnimatorBoolParam(std::string_view name, bool state);  // if his animator runs, and has it

  // Health.
  virtual void CharacterHit(float hitForce, Ref<Projectile::BaseProjectile> projectile = nullptr,
                            DamageType damageType = {}, bool isStuck = false, bool isPenetration = false,
                            bool mortarProjectile = false, bool isShieldPartPenetrate = false,
                            IDamageSource* source = nullptr);
  Ref<SceneObject> GetSceneObject() const override { return object; }
  float GetHealth() const override { return stickmanHP; }
  void SetHealth(float value);  // no more than he can have
  void AddPercentHeal(float percent);
  void PlayBloodEffect(float hitForce);
  void DisableShieldPart() { shieldParts.clear(); }
  void EnableShieldPart() { shieldParts = initialShieldParts; }
  bool IsShieldPartExists() const { return !shieldParts.empty(); }
  bool IsAnyShieldPartDestroyed() const;  // or he has none
  bool IsProtectingByShield() const;      // that of the player's tower

  // His end. When the weapon is lost the crew of an island jumps off, any other dies with it.
  virtual void CatapultDestroyed(bool isGroundWeapon);
  virtual void StartCharacterEscaping() = 0;
  void EscapingProcess();  // for one who has been set escaping
  void ReleaseWeaponParts();
  virtual void CharacteKilled();
  void ActivateRagdoll();  // the clips of the jump end with it
  void KillCharacterAfterBlind();
  void CharacterJumped() {}
  virtual void FreeHolder();
  void SetRagdollSettings(bool fallRight);
  void Rotate();
  void ReturnHatToHead();
  void ClearStuckedProjectiles();
  void MultiplayerPlayerKilled(::GameSide) {}

  // Frost, fire, acid, black holes and electricity. Damage is that of a second.
  virtual bool IsFrozen() const { return isFrozen; }
  virtual void SetIsFrozen(bool frozen);  // only the flag, and the event
  virtual void SetFrozen(float duration, bool isSetFrozenMask);
  virtual void SetUnfrozen();
  void UnfrozenHat();
  void ClearFrozenEffect();
  void SetOnFire(float duration, float damage, CharacterPart& part);
  void SetUnderAcid(float duration, float damage, CharacterPart& part);
  void SetUnderBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition);
  void DisableFire();
  void DisableAcid();
  void StopBlackHoleEffect();
  void DisableBlackHoleEffect() { isUnderBlackHoleEffect = false; }
  void DisableWeaponEffects();
  IElectriciable& Implementation() override;
  void PlayElectroshockerEffect(float durationEfferct, const CancellationToken& token);

  // What takes him from his work for a while.
  virtual void BeginCharacterForcedAnim(CharacterAnimType characterAnimType, const std::string& danceName);
  virtual void StopCharacterForcedAnim(CharacterAnimType characterAnimType);
  void StopAllCharacterForcedAnim();
  bool IsPlayingForcedAnim() const { return animType != CharacterAnimType{}; }
  void VictoryAnim();

  OPERATIONS(Component, ActivateRagdoll, KillCharacterAfterBlind, CharacterJumped, CharacteKilled, VictoryAnim,
             WeaponLoaded, StartCharacterEscaping)

  ::GameSide GameSide() const { return gameSide; }
  void SetGameSide(::GameSide side) { gameSide = side; }
  Ref<Logic::Weapon::WeaponGeneric> ParentWeapon() const { return parentWeapon; }
  bool CheckIfBoss() const;
  int GetWeaponDestructionState() const;  // the id of his weapon once that is destroyed; else -1
  Ref<CharacterPart> Body() const;
  Ref<CharacterPart> Head() const;
  const std::vector<Ref<CharacterPart>>& PartList() const { return partList; }
  Ref<Animator> AnimatorController() const { return animatorController; }
  void SetAnimatorController(Ref<Animator> animator) { animatorController = animator; }
  Ref<AnimationController> OldAnimController() const { return oldAnimController; }
  CharacterAnimType AnimType() const { return animType; }
  const std::string& CurrentForceAnimationName() const { return currentForceAnimationName; }
  Ref<View::ObjectDisabler> RelatedDisabler() const { return relatedDisabler; }
  CharacterArmourLogic& ArmourLogic() { return armourLogic; }
  float StickmanHP() const { return stickmanHP; }
  void SetStickmanHP(float value) { stickmanHP = value; }
  bool IsKilled() const { return isKilled; }
  void SetIsKilled(bool killed);
  bool IsEscaping() const { return isEscaping; }
  void SetIsEscaping(bool escaping) { isEscaping = escaping; }
  bool IsCharacterEscaping() const { return isCharacterEscaping; }  // his jump has begun
  bool IsActivRagdoll() const { return isActivRagdoll; }            // and has ended in a fall
  bool IsOnFire() const { return isOnFire; }
  bool IsUnderAcid() const { return isUnderAcid; }
  bool IsUnderBlackHoleEffect() const { return isUnderBlackHoleEffect; }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  // One frame of his work. Each kind calls it when it sees fit.
  virtual void AnimatorControll() = 0;
  // Skeletons neither cry out nor bleed; mummies only cry out.
  virtual bool CriesWhenHit() const { return true; }
  virtual bool Bleeds() const { return CriesWhenHit(); }
  virtual bool TurnsRoundToCheer() const { return false; }

  // Time runs, and he is neither dead, frozen nor on the run.
  bool IsAtPost() const { return Time::scale != 0 && !isKilled && !isEscaping && !isFrozen; }
  bool IsCheering() const;
  bool BecomeReady(bool ready);     // false when he is dead, or that is no change
  bool EaseTowardsAim(float rate);  // false when he is there
  // How most kinds flee: once, and not from the player's weapon.
  void EscapeUnlessPlayer();
  bool IsWeaponInBubble() const;

  CharacterAnimType animType{};
  std::string currentForceAnimationName;
  Ref<CharacterPart> characterHat;  // the part that wears it
  Ref<Animator> animatorController;
  Ref<AnimationController> oldAnimController;  // of his work
  ::GameSide gameSide = ::GameSide::None;
  Ref<Logic::Weapon::WeaponGeneric> parentWeapon;
  Ref<PartFrozenDependency> frozenDependency;
  Ref<View::ObjectDisabler> relatedDisabler;
  Ref<Transform> initialParent;
  Vector3 initialPosition, initialRotation, initialScale;
  float stickmanHP = 0, defaultMaxHP = 0;
  int animJumpNumber = 0;
  bool isKilled = false, isEscaping = false, isCharacterEscaping = false, isActivRagdoll = false;
  bool killingMessageSended = false;
  bool isOnFire = false, isFrozen = false, isUnderAcid = false, isUnderBlackHoleEffect = false;

 private:
  void ForgetLastLife();
  void PutOnPlayerClothes();
  void ReturnToPost();
  float WeaponHealthMultiplier() const;
  void OnShieldEnabled(Ref<Shield::ShieldBase> shield);
  void OnShieldDisabled(Ref<Shield::ShieldBase> shield);
  bool IsCoveredBy(Ref<Shield::ShieldBase> shield) const;
  void LeaveRegistry();

  bool IsBlockedByCarriedShield(Ref<Projectile::BaseProjectile> projectile, bool isStuck) const;
  void Jump();
  Routine EscapeAfterForcedAnim();
  void GoLimp();
  void ThrowOver(Vector2 impulse, float torque);
  void HideHolder();
  void ReportDeath();
  void LeaveWeapon();

  Routine StayFrozen(float duration, bool isSetFrozenMask);
  void CoverWithIce();

  bool RefusesForcedAnim(CharacterAnimType type) const;
  Vector3 StepAsideToDance();
  void ReturnHeldPieces();
  void ShiftSortingOrders(int by);
  void PlayShared(CharacterAnimType type, const std::string& state);
  void TellWeaponOfDance(bool begins);

  CharacterArmourLogic armourLogic{this};
  std::vector<Ref<WeaponPart>> initialShieldParts;
  Ref<CharacterHat> hat;
  std::map<int, Ref<FrozenCharacterPart>> frozenParts;         // by the id of the part that they cover
  std::vector<std::pair<Ref<Transform>, Vector3>> heldPieces;  // where in his hands they were before a dance
  Ref<SceneObject> fireEffect, acidEffect;
  RoutineHandle fireDamage, acidDamage, blackHoleDamage, escapeWait, freeze;
  std::shared_ptr<Electriciable> electriciable;
};

}  // namespace Logic::Character
