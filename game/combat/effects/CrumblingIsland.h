#pragma once
#include "game/core/pools/ObjectPools.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// An island that is about to be hidden bursts in a cloud. One that is hidden already leaves none.
inline void ShowCrumbling(Ref<SceneObject> island) {
  Ref<SpriteRenderer> look = island ? island->Get<SpriteRenderer>() : nullptr;
  if (!look || !look->Enabled() || !island->IsActive()) return;
  ObjectPools::WithInit(Content::LoadTemplate("Effects/IslandCrumbles"))
      .WithPosition(island->transform.Position() - Vector3{0, 3, 0})  // the middle of its rock
      .WithAutoReturn(1.5f, false)
      .GetOrCreate();
}
