/*
 * Lets a scroll view settle on evenly spaced pages. While the pointer is down, OnFrame only
 * records the position; after release the page that captures it is selected and announced by an
 * event, and Approach eases the view there. SetPage feeds a made-up position into the same path.
 */
#include "game/ui/framework/layout/UISwipeSlideshow.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/controls/ScrollView.h"

void UISwipeSlideshow::OnStart() {
  int pages = transform.ChildCount();
  // Five pages stand at 0, 0.25, 0.5, 0.75 and 1.
  distance = pages > 1 ? 1.0f / static_cast<float>(pages - 1) : 0;
  for (int i = 0; i < pages; i++) elementPos.push_back(distance * static_cast<float>(i));
}

void UISwipeSlideshow::SetPage(int page) {
  if (page == actualElementId || isSliding) return;
  // Captures refuses a distance of exactly 0, so the value is put slightly beside the page.
  scollbarValue = elementPos.at(page) + (page < actualElementId ? 0.001f : -0.001f);
  isSelectingElement = isSliding = true;
}

void UISwipeSlideshow::OnFrame() {
  if (isClickMouseOverContent) {
    scollbarValue = scrollBar->Position().x;
    isSelectingElement = true;
    return;
  }
  for (int page = 0; page < std::ssize(elementPos); page++) {
    if (isSelectingElement && Captures(page)) Select(page);
    Approach();
  }
}

bool UISwipeSlideshow::Captures(int page) const {
  float away = scollbarValue - elementPos[page];
  // With five pages the reach is 0.25 / 1.03 = 0.243, so a swipe from page 0 to 0.01, 0.24 short
  // of page 1, already selects page 1.
  return std::fabs(away) < distance / sensitivityMul && (away < 0 || (away > 0 && page != actualElementId));
}

void UISwipeSlideshow::Select(int page) {
  actualElementId = page;
  isSelectingElement = false;
  isSliding = true;
  Ref<AWindowBase> window = GetAbove<AWindowBase>();
  EventManager::TriggerEvent(GameEventType::ON_SWIPE_SCROLL_ITEM_CHANGED,
                             {{"ParentWindowId", window ? window->object.Id() : 0}, {"SelectedElementId", page}});
}

void UISwipeSlideshow::Approach() {
  Vector2 place = scrollBar->Position();
  float goal = elementPos.at(actualElementId);
  place.x = Lerp(place.x, goal, smoothness);
  scrollBar->SetPosition(place);
  if (std::fabs(place.x - goal) <= 0.01f) isSliding = false;
}
