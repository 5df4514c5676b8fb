#pragma once
#include "game/characters/ragdoll/AuthoredColliders.h"
#include "runtime/object/SceneObject.h"

class Body;

namespace Logic::Character {

class CharacterBase;
class CharacterLinkerPart;
class CharacterPart;

// A hat below a stickman's head, which a shot may knock off.
class CharacterHat : public Component {
 public:
  static inline bool RewriteLauchingProbability = false;
  static inline float RewritedLauchingProbability = 100;  // in percent

  bool keepPhysicsSimulation = false;  // it can be touched while he wears it
  bool isAlwaysActive = false;
  Ref<CharacterLinkerPart> linkerPart;
  FIELDS(CharacterHat, Component, keepPhysicsSimulation, isAlwaysActive, linkerPart)

  void ResetHat();
  void ReturnHatToHead();
  void ComeBack();  // for his next life, from wherever it has flown
  void TryLaunchHat();
  void FlightHatAfterCharacterRagdoll();
  void RestorePhysicsSimulation();
  void SyncFrozenState(CharacterPart& wearer);
  void TryLauncheHatIfCharacterDead(CharacterPart& wearer);
  void PartTriggerEnterHandler(CharacterPart& wearer, Collider& collider);
  bool IsKeepingPhysicsSimulation() const;

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;

 private:
  void ShowByChance();
  void SetJointEnabled(bool on);

  bool isFrozen = false;
  bool isKilled = false;  // chance has decided on its flight in this life
  bool hasFlown = false;
  Ref<Transform> parentPart;
  Vector3 seatPosition, seatAngles, seatScale;
  Ref<CharacterBase> characterBase;
  Ref<::Body> body;
  Ref<CharacterPart> part;
  AuthoredColliders cachedColliders;
};

}  // namespace Logic::Character
