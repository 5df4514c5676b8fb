/*
 * Answers questions about the battlefield: where the player's zone lies, where dirt may appear and
 * which target is nearest. The bounds are read from the shared InfoGameplayController at each
 * call, whereas the dirt grid is laid out once and then kept in that controller.
 * GetPlayerZoneBounds copes with a missing controller; the field range and the grid need one to
 * exist.
 */
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/bosses/train/TrainBoss.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Sprite.h"

namespace {
// A train is too long for one of its parts to stand for it.
bool IsAimedAtAsAWhole(const WeaponController& target) {
  return target.IsWeaponStatic || dynamic_cast<const Logic::Weapon::TrainBoss*>(target.weapon.Get());
}
}  // namespace

Vector2 Helper::GetWorldPosition(float viewportX, float viewportY) {
  return LevelView::ToWorld({viewportX, viewportY});
}

Vector2 Helper::GetEmptyFieldXSizePositions() {
  InfoGameplayController& info = *InfoGameplayController::instance;
  return {info.HorizontalExtendLeft() + 17, info.HorizontalExtendRight()};
}

// The order is left, top, right, bottom, and IsPointInPlayerZone unpacks it by position. The right
// edge moves with the player's weapon, 8 units beyond it.
Vector4 Helper::GetPlayerZoneBounds() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (!info || !info->playerWeaponController) return {};
  return {info->HorizontalExtendLeft(), 8, info->playerWeaponController->transform.Position().x + 8, -0.5f};
}

bool Helper::IsPointInPlayerZone(Vector2 point) {
  auto [left, top, right, bottom] = GetPlayerZoneBounds();
  return left <= point.x && point.x <= right && bottom <= point.y && point.y <= top;
}

void Helper::CreateScreenGrid() {
  InfoGameplayController& info = *InfoGameplayController::instance;
  // A filled grid is kept, even if the field's extents have changed since.
  if (!info.gridPositionDirtEffect.empty()) return;
  // With extents of -20 and 20 the columns run from -15 to 15 in steps of 30 / 4 = 7.5, which
  // makes 25 points in five rows.
  float left = info.HorizontalExtendLeft() + 5, step = std::fabs(info.HorizontalExtendRight() - 5 - left) / 4;
  for (float y : {18, 10, 2, -6, -14})
    for (float column : {0, 1, 2, 3, 4}) info.gridPositionDirtEffect.push_back({left + step * column, y});
}

Vector2 Helper::GetCameraSize(const Sprite& light) {
  Rect view = Camera::Main()->View();
  // These are the scales at which the sprite covers the view: a view 20 wide and a sprite 5 wide
  // give 4.
  return {view.width / light.Size().x, view.height / light.Size().y};
}

Ref<Transform> Helper::GetClosestTarget(const std::vector<Ref<WeaponController>>& targets, Vector3 oroginPosition) {
  if (targets.empty()) return nullptr;
  // The first target decides for the entire list whether parts or whole objects are measured.
  bool byParts = !IsAimedAtAsAWhole(*targets[0]);
  if (byParts && !targets[0]->partForCheckWeaponCanGetDamage) return targets[0]->transform;
  Ref<Transform> closest;
  float least = INFINITY;
  for (const Ref<WeaponController>& target : targets) {
    if (!target || (byParts && !target->partForCheckWeaponCanGetDamage)) continue;
    Transform& place = byParts ? target->partForCheckWeaponCanGetDamage->transform : target->transform;
    // The strict comparison lets the earlier target win a tie.
    if (float distance = Distance(place.Position(), oroginPosition); distance < least) {
      least = distance;
      closest = place;
    }
  }
  return closest;
}

int Helper::GetPlayerSideIndex(GameSide side) {
  // Any other side gives -1, so check the result before using it as an index.
  return side == GameSide::Player1 ? 0 : side == GameSide::Player2 ? 1 : -1;
}
