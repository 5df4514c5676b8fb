#pragma once
#include "game/characters/CharacterBase.h"
#include "game/characters/ragdoll/AuthoredColliders.h"
#include "game/combat/damage/IFreezable.h"
#include "game/combat/debris/IslandPassage.h"
#include "game/combat/part/IUniversalPart.h"
#include "game/core/caching/CachedValues.h"

class Body;
class SpriteRenderer;

namespace Logic::Character {

class CharacterLinkerPart;

// A limb, the body or the head of a stickman: what touches it hits him. Its object has the tag "CharacterPart".
// While he lives his animator moves it, and most parts take no part in physics; when he dies it falls on its own.
class CharacterPart : public Component, public IUniversalPart, public IFreezable, public IElectriciableProvider {
 public:
  bool keepPhysicsSimulation = false;  // can be touched while he lives, as head, body and front foot can
  bool isHead = false, isBody = false;
  float ragdollMass = 0.75f;
  Ref<CharacterLinkerPart> relatedLinker;  // the one beside it, unless content names one
  FIELDS(CharacterPart, Component, keepPhysicsSimulation, isHead, isBody, ragdollMass, relatedLinker)

  Event<CharacterPart&, Collider&> TriggerEntered2D;
  Event<CharacterBase&>& Frozen() { return characterController->Frozen; }

  void InitPart(CharacterBase& character);
  void ResetPart();
  void ResetToSpawnState() { spawnCache.Restore(); }
  void ActivateRagdoll();
  void DisablePhysicsSimulation();
  void RestorePhysicsSimulation();
  void ReturnStuckProjectiles();
  void ShiftSortingOrder(int by);  // with all that it wears
  void ResetPartOrder() { ShiftSortingOrder(-40 - orderShift); }

  // A hit that reaches him by more than a projectile's touch: a splash, a trap.
  void CharacterHitOutside(float hitForce, DamageType damageType, Ref<Projectile::BaseProjectile> projectile = nullptr,
                           bool isPenetration = false, bool isShieldPartPenetrate = false,
                           IDamageSource* source = nullptr);
  void DebrisReact(Ref<SceneObject> debrisPart, float hitForce);
  void ProjectileReact(Ref<Projectile::BaseProjectile>, bool /*hiddenDamage*/ = false) {}  // its detector deals the hit
  void PlayBloodEffect(float hitForce);

  void SetFrozen(float duration, bool isSetFrozenMask);
  void Freeze(float duration) override { SetFrozen(duration, true); }
  void Unfreeze() override { UnfrozenPart(); }
  void UnfrozenPart();
  void SetCharacterOnFire(float duration, float damage) { characterController->SetOnFire(duration, damage, *this); }
  void SetCharacterUnderAcid(float duration, float damage);
  void SetCharacterUnderBlackHole(float duration, float damage, Ref<Transform> projectilePosition);
  IElectriciable& Implementation() override;

  // Both are his, and can't be set here.
  bool IsFrozen() const override { return characterController && characterController->IsFrozen(); }
  void SetIsFrozen(bool) override {}
  bool IsDestroyed() const override { return IsCharacterKilled(); }
  void SetIsDestroyed(bool) override {}

  Ref<CharacterBase> CharacterController() const { return characterController; }
  GameSide GetCharacterSide() const { return characterController ? characterController->GameSide() : GameSide::None; }
  int GetCharacterID() const { return characterController->object.Id(); }
  bool IsCharacterKilled() const { return characterController && characterController->IsKilled(); }
  bool IsBossCharacter() const { return characterController->CheckIfBoss(); }
  bool CheckWeaponDestructionStatus(int& id) const;
  Ref<::Body> GetRigidbody() const override { return rigidbody; }
  Ref<SceneObject> GetSceneObject() const override { return object; }
  Ref<SpriteRenderer> PartRenderer() const { return partRenderer; }
  const std::string& NormalizedName() const;  // "L_foot" is "lfoot"
  bool IsHead() const { return isHead || NormalizedName() == "head"; }
  bool IsBody() const { return isBody || NormalizedName() == "body"; }
  bool IsFrontFoot() const { return NormalizedName() == "lfoot"; }
  bool IsKeepingPhysicsSimulation() const;

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void FindSprites();
  void NoteProjectile(Ref<Projectile::BaseProjectile> projectile);
  void PassCurrentOn(float duration);

  Ref<CharacterBase> characterController;
  Ref<::Body> rigidbody;
  Ref<SpriteRenderer> partRenderer;
  std::vector<std::pair<Ref<SpriteRenderer>, int>> defaultOrders;  // of its own sprite, its clothes, the eyes
  int orderShift = 0;
  int defaultLayer = 0;
  bool inited = false, isMainPartByName = false;
  AuthoredColliders cachedColliders;
  IslandPassage passage;
  CachedValues spawnCache;
  mutable std::string normalizedName;
  std::shared_ptr<Electriciable> electriciable;
};

}  // namespace Logic::Character
