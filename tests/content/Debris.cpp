#include <gtest/gtest.h>

#include "game/combat/debris/WeaponDebrisParticle.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Collider.h"

// A piece whose collider is small and at its edge hangs from the road into the earth, or stands on its tip.
TEST(DrawnDebris, LandsOnItsMiddle) {
  int pieces = 0;
  for (const Ref<SceneObject>& unit : Content::LoadAll<SceneObject>("Enemy")) {
    for (const auto& piece : unit->GetAllBelow<WeaponDebrisParticle>(Inactive::Include)) {
      Ref<SpriteRenderer> picture = piece->Get<SpriteRenderer>();
      Ref<Collider> collider = piece->Get<Collider>();
      if (!picture || !picture->sprite || !collider) continue;
      pieces++;
      EXPECT_TRUE(collider->Bounds().Contains(picture->Bounds().Center())) << piece->Name() << " of Enemy/" << unit->Name();
    }
  }
  EXPECT_GT(pieces, 0);
}
