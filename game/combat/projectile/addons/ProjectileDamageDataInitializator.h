#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/IInitializator.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

// Changes how a projectile hurts, for one shot. Of two changes to one field the later holds.
class ProjectileDamageDataInitializator : public Component, public IInitializator {
 public:
  std::vector<ProjectileOverrideDamageData> overrideFields;
  FIELDS(ProjectileDamageDataInitializator, Component, overrideFields)

  void Init(SceneObject& instance) override {
    Ref<ProjectileDamagesData> damages = instance.Get<ProjectileDamagesData>();
    if (!damages) return;
    for (const ProjectileOverrideDamageData& change : overrideFields) damages->OverrideData(change);
  }
};

}  // namespace Logic::Projectile
