#include <gtest/gtest.h>

#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/joints/WheelJoint.h"

// One that stands on wheels and doesn't name them leaves to the right, as soon as it has come.
TEST(ContentFolder, NamesTheWheelsThatACartDrivesOn) {
  for (const Ref<SceneObject>& unit : Content::LoadAll<SceneObject>("Enemy")) {
    if (!unit->GetBelow<WheelJoint>(Inactive::Include)) continue;
    for (const auto& driver : unit->GetAllBelow<Logic::Weapon::GroundWeaponGeneric>(Inactive::Include))
      EXPECT_FALSE(driver->wheels.empty())
          << "\"wheels\" of " << driver->GetType().name << " in Enemy/" << unit->Name();
  }
}

// A part takes its look from the group of its name.
TEST(ContentFolder, HasAGroupForEachPartThatIsDrawn) {
  int parts = 0;
  for (const std::string& path : Content::PathsBelow(SceneObject::StaticType(), "")) {
    for (const Ref<Component>& rig : Content::LoadTemplate(path)->GetAllBelow<Component>(Inactive::Include)) {
      const Field* drawing = rig->GetType().name == "DrawnRig" ? rig->GetType().FindField(*rig, "drawing") : nullptr;
      if (!drawing) continue;
      const std::string& name = *static_cast<std::string*>(drawing->In(*rig));
      if (name.empty()) continue;  // a rig to build on
      for (const Ref<WeaponPart>& part : rig->GetAllBelow<WeaponPart>(Inactive::Include)) {
        Ref<SpriteRenderer> look = part->Get<SpriteRenderer>();
        if (!look || look->sprite) continue;
        parts++;
        EXPECT_TRUE(Content::Load<Sprite>(name + "/" + part->Name()))
            << "Prefabs/" << path << ": the drawing \"" << name << "\" has no group \"" << part->Name() << "\"";
      }
    }
  }
  EXPECT_GT(parts, 0);
}
