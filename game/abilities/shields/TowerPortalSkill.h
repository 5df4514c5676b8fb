#pragma once
#include <deque>

#include "game/abilities/shields/TowerShieldSkill.h"

class Body;

namespace Logic::Skills {

// Swallows shots and debris before the tower, and drops them from the sky onto the enemies.
class TowerPortalSkill : public TowerShieldSkill {
 public:
  float delayToTeleport = 0.5f;
  float pushForce = 50;
  Ref<Transform> spawnPosition;
  Ref<SceneObject> portalOutEffect;  // drawn for a view that is 85 wide
  FIELDS(TowerPortalSkill, TowerShieldSkill, delayToTeleport, pushForce, spawnPosition, portalOutEffect)

  void ActivateSkill() override;

  void OnDestroyed() override;

 protected:
  void OnDetectProjectile(ContactSource source, Projectile::BaseProjectile& projectile, float distance) override;
  void DebrisReact(SceneObject& debris) override { Swallow(debris, 0); }

 private:
  struct Swallowed {
    Ref<SceneObject> thing;
    int useId;

    bool IsStillOurs() const;
  };

  void OpenExit();
  void Swallow(SceneObject& thing, int useId);
  Routine Teleport();
  void Drop(Projectile::BaseProjectile& projectile);
  void Drop(Body& debris);

  std::deque<Swallowed> onTheirWay;
};

}  // namespace Logic::Skills
