/*
 * Swaps one sprite for that of a weapon's style and moves it between its living and its dead
 * drawing layer. InitializePart records layer and order, WeaponSpawn restores both, and
 * OnStickmanKilled sets others.
 */
#include "game/characters/looks/CharacterLinkerPart.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Character {

void CharacterLinkerPart::FillLinkerPart() {
  if (!sprite) sprite = Get<SpriteRenderer>();
}

// Call it while he is drawn as living: after OnStickmanKilled it would record the corpse's layer
// and order as the defaults.
void CharacterLinkerPart::InitializePart() {
  FillLinkerPart();
  if (!sprite) return;
  defaultOrderLayerName = sprite->sortingLayer;
  defaultSortingOrder = sprite->order;
}

void CharacterLinkerPart::WeaponSpawn(const std::string& name, int upgrade, int startIndex) {
  // For a startIndex of 40 and a specialIndex of 6, sprite 46 is fetched.
  int index = startIndex + specialIndex;
  Ref<Sprite> found = Helper::IsActiveScene({SceneIndex::LevelScene, SceneIndex::SingleScene, SceneIndex::TankMode})
                          ? InfoGameplayController::instance->GetFullAtlasSprite(name, upgrade, index)
                          : WeaponDataLoader::instance->GetEnemyCatapultSprite(name, upgrade, index);
  if (!sprite) return;
  // If none is found, the current sprite stays.
  if (found) sprite->sprite = found;
  if (defaultOrderLayerName.empty()) return;
  DrawIn(defaultOrderLayerName);
  sprite->order = defaultSortingOrder;
}

void CharacterLinkerPart::OnStickmanKilled() {
  if (!sprite) return;
  DrawIn("Default");
  // Counted from the recorded order, so a second call lowers it no further: 5 gives -10 each time.
  sprite->order = defaultSortingOrder - 15;
}

void CharacterLinkerPart::ResetSortingOrderName() {
  if (sprite) DrawIn(defaultOrderLayerName);
}

// A bow takes its string along, or that would cross the road on which its owner lies.
void CharacterLinkerPart::DrawIn(const std::string& layer) {
  sprite->sortingLayer = layer;
  if (Ref<LineRenderer> string = Get<LineRenderer>()) string->sortingLayer = layer;
}

}  // namespace Logic::Character
