/*
 * Adds promoted games to a list and scrolls it by itself, one item at a time. OnFrame waits, then
 * moves the list until it reaches nextNumber, where RestAt chooses the next stop and direction.
 * Dragging and rewinding go through RestAt too, so position, timer and direction stay in step.
 */
#include "game/monetisation/promo/panel/contentController.h"

#include "game/core/events/EventManager.h"
#include "game/monetisation/promo/panel/OpenUrl.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/time/Time.h"

void contentController::OnCreated() {
  if (!Instance) Instance = this;
}

// The count is stored before the event is raised, because listeners read it back through
// CountImage.
void contentController::SetCountImage(int count) {
  countImage = count;
  EventManager::promoCountChanged();
}

void contentController::LoadImageToPromo(Ref<Sprite> picture, const std::string& packageName,
                                         const std::string& nameGame, const std::string& iosId) {
  if (!content) return;
  Ref<SceneObject> item = Copy(prefImage, content->transform);
  item->transform.SetLocalScale({1, 1, 1});
  item->Get<Image>()->sprite = picture;
  item->Get<Image>()->keepsAspect = true;
  item->Get<OpenUrl>()->Set_Url(packageName, nameGame, iosId);
  SetCountImage(countImage + 1);
  RectTransform::Of(item->transform).SetPlace({});
}

void contentController::OnFrame() {
  constexpr float restSeconds = 5;
  constexpr int step = 5;
  // The timer stands still with fewer than two games. Once past the rest it stays there, so the
  // list moves every frame until RestAt clears it: 160 units in steps of 5 take 32 frames.
  if (countImage < 2 || (timer += Time::frame) < restSeconds) return;
  MoveTo(positionYContent + (down ? step : -step));
  if (down ? positionYContent >= nextNumber : positionYContent <= nextNumber) RestAt(nextNumber);
}

void contentController::MoveTo(int offset) {
  positionYContent = offset;
  RectTransform::Of(content->transform).SetPlace({0, static_cast<float>(offset)});
}

// At either end it turns.
void contentController::RestAt(int offset) {
  // Three games give a last offset of 320. Arriving there turns the list, with 160 next, and
  // arriving at 0 turns it back.
  int last = std::max(countImage - 1, 0) * itemHeight;
  MoveTo(std::clamp(offset, 0, last));
  timer = 0;
  down = positionYContent == 0 || (down && positionYContent < last);
  nextNumber = positionYContent + (down ? itemHeight : -itemHeight);
}

void contentController::FollowDrag() {
  timer = 0;
  positionYContent = static_cast<int>(RectTransform::Of(content->transform).Place().y);
}

void contentController::SnapAfterDrag() {
  FollowDrag();
  // At 250 the list is 90 beyond an item, more than half of 160, so it goes on to 320; at 240 it
  // goes back to 160.
  int beyond = positionYContent % itemHeight;
  RestAt(positionYContent - beyond + (beyond > itemHeight / 2 ? itemHeight : 0));
}

void contentController::Rewind() { RestAt(0); }
