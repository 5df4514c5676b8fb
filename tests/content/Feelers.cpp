#include <gtest/gtest.h>

#include "game/enemies/bosses/CollisionDetect.h"
#include "runtime/content/Content.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

// A shot that met one would burst in the empty air before the boss.
TEST(Feelers, OfBossesForTheTowerStopNoShot) {
  int shots = Layers::Number("PlayerProjectileLayer");
  for (const Ref<SceneObject>& unit : Content::LoadAll<SceneObject>("Enemy"))
    for (const auto& feeler : unit->GetAllBelow<CollisionDetect>(Inactive::Include))
      for (const auto& collider : feeler->GetAll<Collider>())
        EXPECT_FALSE(collider->IsTrigger() && Layers::Meet(collider->object.Layer(), shots))
            << feeler->Name() << " in Enemy/" << unit->Name();
}
