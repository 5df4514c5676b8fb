#pragma once
#include "game/core/caching/CachedValues.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class CollisionDetect;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// A wooden horse full of guns, which one man hauls onto the field. Disarmed, it rolls on into the tower.
class EnemyBossTrojanHorse : public GroundWeaponGeneric {
 public:
  Ref<Character::CharacterBase> ropeCharacter;
  Ref<WeaponPart> headPart;
  Ref<SceneObject> startRopePos, endRopePos;  // at the man and at the head; their bodies rest until he lets go
  float widthRope = 0.7f;
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Additional::Explosive> explosive;
  FIELDS(EnemyBossTrojanHorse, GroundWeaponGeneric, ropeCharacter, headPart, startRopePos, endRopePos, widthRope,
         collisionDetectors, explosive)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnArrivedToDestination() override;
  bool IsRopeLoose() const { return isRopeCharacterEscape; }

  void OnFrame() override;

 private:
  bool FightsOnDisarmed() const override { return !IsAllMovingPartsDestroyed(); }
  void TieRope();
  void DisconnectRope();
  void CheckTowerRam();
  void RollOnIfDisarmed();
  void CheckDistanceToLastGroundDefence();
  void CheckDistanceToTower();
  void LetGoNear(const Transform& danger, float distance);
  void DetonateExplosive(bool towerTouched);

  CachedValues anchorPlaces;
  Ref<SceneObject> ropeObject;
  bool isRopeCharacterEscape = false;
};

}  // namespace Logic::Weapon
