#include <gtest/gtest.h>

#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "runtime/content/Content.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/joints/WheelJoint.h"

// One that stands on wheels and doesn't name them leaves to the right, as soon as it has come.
TEST(GroundUnits, NameTheWheelsTheyDriveOn) {
  for (const Ref<SceneObject>& unit : Content::LoadAll<SceneObject>("Enemy")) {
    if (!unit->GetBelow<WheelJoint>(Inactive::Include)) continue;
    for (const auto& driver : unit->GetAllBelow<Logic::Weapon::GroundWeaponGeneric>(Inactive::Include))
      EXPECT_FALSE(driver->wheels.empty())
          << "\"wheels\" of " << driver->GetType().name << " in Enemy/" << unit->Name();
  }
}
