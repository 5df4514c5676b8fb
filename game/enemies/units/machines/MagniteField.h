#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class WeaponPart;

namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Projectile {
class BaseProjectile;
}

// Catches the player's shots with lightning, and pulls them into a container. There they lie harmless until it breaks.
class MagniteField : public Component {
 public:
  using Crew = std::vector<Ref<Logic::Character::CharacterBase>>;

  Ref<Transform> magniteFieldProjectilePos;      // in the container
  std::vector<Ref<SceneObject>> electricPoints;  // where its rays begin
  float delayActivateProjectileEffect = 1;       // from the release until they may detonate
  int maxValueProjectilesContainers = 5;         // so many fill the containers
  int valueProjectilesAdditionalContainers = 2;  // so many more burst them
  FIELDS(MagniteField, Component, magniteFieldProjectilePos, electricPoints, delayActivateProjectileEffect,
         maxValueProjectilesContainers, valueProjectilesAdditionalContainers)

  void CatchProjectile(Collider& collider);
  void ActivateStateField(bool state);
  void ReleaseProjectile(float delay, Ref<WeaponPart> destroyPart, const Crew& characters);
  void DeactivateAllProjectiles();
  void ResetData();
  bool IsContainersFull() const { return isContainersFull; }
  bool IsContainersMustBroke() const { return isContainersMustBroke; }

  void OnTriggerEnter(Collider& other) override { OnTriggerStay(other); }
  void OnTriggerStay(Collider& other) override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  using Shot = Logic::Projectile::BaseProjectile;

  // Its pool may take it back, and have it shot again, while it is still listed here.
  struct Catch {
    Ref<Shot> projectile;
    int use = 0;
    Tween pull;

    bool IsSameFlight() const;
  };

  int Capacity() const { return maxValueProjectilesContainers + valueProjectilesAdditionalContainers; }
  void Grab(Shot& projectile);
  void Pull(Shot& projectile);
  void FinishPull(const Catch& caught);
  Routine Release(float delay, Ref<WeaponPart> destroyPart, Crew characters);
  void LetGo();
  void Arm();

  std::vector<Catch> projectiles;
  std::vector<Ref<SceneObject>> lightings;
  int currentValueProjectiles = 0;  // that have arrived
  bool isContainersFull = false, isContainersMustBroke = false, isCanCatchProjectile = true;
};
