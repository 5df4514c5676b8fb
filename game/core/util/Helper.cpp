/*
 * Tests a point against a box whose right edge lies 8 units beyond the weapon and whose height is
 * fixed; points on an edge count as inside.
 */
#include "game/core/util/Helper.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"

// From the tower's platform up to the drawn spoon.
bool Helper::IsPointInPlayerZone(Vector2 point) {
  InfoGameplayController& info = *InfoGameplayController::instance;
  if (!info.playerWeaponController) return false;
  float right = info.playerWeaponController->transform.Position().x + 8;
  return point.x >= info.HorizontalExtendLeft() && point.x <= right && point.y >= -5 && point.y <= 3.5f;
}
