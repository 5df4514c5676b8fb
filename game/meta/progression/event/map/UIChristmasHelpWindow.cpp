#include "game/meta/progression/event/map/UIChristmasHelpWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/util/Helper.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Global::GameEvents {
void UIChristmasHelpWindow::OnEnabled() {
  AWindowBase::OnEnabled();
  EventManager::AddListener(GameEventType::ON_SWIPE_SCROLL_ITEM_CHANGED, this, &Self::OnPageChanged);
}

void UIChristmasHelpWindow::OnDisabled() {
  AWindowBase::OnDisabled();
  EventManager::RemoveListener(GameEventType::ON_SWIPE_SCROLL_ITEM_CHANGED, this, &Self::OnPageChanged);
}

void UIChristmasHelpWindow::OnPageChanged(const Hashtable& args) {
  if (args.Get<int>("ParentWindowId") == object.Id()) SetActiveDot(args.Get<int>("SelectedElementId"));
}

void UIChristmasHelpWindow::SetActiveDot(int index) {
  for (int dot = 0; dot < std::ssize(swipeDots); dot++)
    swipeDots[dot]->sprite = Helper::Sprites::LoadByName("Sprites/UI/christmas_ui",
                                                         dot == index ? "ScrollDot_Active" : "ScrollDot_Inactive");
}
}  // namespace Logic::Global::GameEvents
