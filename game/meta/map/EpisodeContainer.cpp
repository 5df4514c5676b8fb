/*
 * Measures an episode by its background sprite and swaps the picture copied beneath it.
 */
#include "game/meta/map/EpisodeContainer.h"

#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

void EpisodeContainer::CalculateBounds() {
  // Taken off the size, so that neighbours overlap: a sprite 20.868 wide counts as 20.
  constexpr float overlapX = 0.868f, overlapY = 0.78f;
  if (!bgSprite) return;
  Rect drawn = bgSprite->Bounds();
  EpisodeSize = {drawn.width - overlapX, drawn.height - overlapY, 0};
}

void EpisodeContainer::SetEpisodeSprite(Ref<SceneObject> source) {
  if (bg) Destroy(bg);
  bg = Copy(source, transform);
}
