#pragma once
#include "game/abilities/boosters/model/ABoosterImpl_SkillSpawner.h"
#include "runtime/object/SceneObject.h"

class CapsuleCollider;

namespace Logic::Boosters::Implementations::Model {

// Raises a shield around the tower, and first clears away what would be caught inside it.
class BoosterImpl_ShieldGod : public ABoosterImpl_SkillSpawner {
 public:
  using ABoosterImpl_SkillSpawner::ABoosterImpl_SkillSpawner;

  Vector2 ClearZonePosition;
  Ref<CapsuleCollider> ClearZone;  // only its shape counts; none clears nothing

  // Takes the zone from the booster's own capsule, and its place from the tower.
  void TakeClearZoneOf(Component& booster);

 protected:
  void BeforeSkillSpawned() override;
  void DisposeImpl() override { ClearZone = nullptr; }
};

}  // namespace Logic::Boosters::Implementations::Model
