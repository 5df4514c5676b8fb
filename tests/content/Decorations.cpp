#include <gtest/gtest.h>

#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

// A part left on a farther layer than the land hides behind what carries it, as the mill's sails did.
TEST(Decorations, StandWholeOnTheirLand) {
  SortingLayerName layer;
  for (const auto& picture : Content::Load<SceneObject>("Decorations/Village")->GetAllBelow<SpriteRenderer>())
    if (picture->Name() == "Land") layer = picture->sortingLayer;
  for (const Ref<SceneObject>& thing : Content::LoadAll<SceneObject>("Decorations/Things"))
    for (const auto& picture : thing->GetAllBelow<SpriteRenderer>(Inactive::Include))
      EXPECT_EQ(picture->sortingLayer, layer) << picture->Name() << " of " << thing->Name();
}
