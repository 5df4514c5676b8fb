/*
 * Dresses the plate with the first settings entry for the given island. OnCreated has to run
 * first, as it records the position that each dressing starts from.
 */
#include "game/meta/map/strip/MainMapLoadNewLevelPlate.h"

#include "game/data/records/level/MapIslandData.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

void MainMapLoadNewLevelPlate::OnCreated() { defaultPosition = transform.LocalPosition(); }

void MainMapLoadNewLevelPlate::SetLoadNewLevelPlateSprite(Ref<MapIslandData> islandData) {
  // Back to the start, so offsets do not add up: from 10 with an offset of 2 it is 12 every time.
  transform.SetLocalPosition(defaultPosition);
  auto dress =
      std::ranges::find_if(settings, [&](const SeasonSettings& each) { return each.IslandData == islandData; });
  if (dress == settings.end()) return;
  grassLeft->sprite = grassRight->sprite = dress->GrassSprite;
  if (dress->StumpEnabled) stump->sprite = dress->StumpSprite;
  stump->object.SetActive(dress->StumpEnabled);
  if (dress->UseOffset) transform.SetLocalPosition(defaultPosition + dress->PlateOffset);
}
