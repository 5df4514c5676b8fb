#pragma once
#include "game/characters/CharacterBase.h"

class Body;

namespace Logic::Character {

// A limb, the body or the head of a stickman: what touches it hits him. Its object has the tag "CharacterPart".
// While he lives his animator moves it, and most parts take no part in physics; when he dies it falls on its own.
class CharacterPart : public Component {
 public:
  bool isHead = false, isBody = false;
  bool keepPhysicsSimulation = false;  // can be touched while he lives, as head and body can
  FIELDS(CharacterPart, Component, isHead, isBody, keepPhysicsSimulation)

  void InitPart(CharacterBase& character);
  void ResetPart();
  void ActivateRagdoll();

  // A hit that reaches him by more than a projectile's touch: a splash, a trap.
  void CharacterHitOutside(float hitForce, DamageType damageType, Ref<Projectile::BaseProjectile> projectile,
                           bool isPenetration, bool isShieldPartPenetrate, IDamageSource* source);
  void DebrisReact(float hitForce);

  Ref<CharacterBase> CharacterController() const { return characterController; }
  GameSide GetCharacterSide() const { return characterController ? characterController->GameSide() : GameSide::None; }
  int GetCharacterID() const { return characterController->object.Id(); }
  Ref<::Body> GetRigidbody() const { return rigidbody; }

  void OnContactEnter(const Contact& contact) override;

 private:
  void SetPhysicsSimulation(bool on);

  Ref<CharacterBase> characterController;
  Ref<::Body> rigidbody;
  Vector3 initialPosition, initialAngles;
};

}  // namespace Logic::Character
