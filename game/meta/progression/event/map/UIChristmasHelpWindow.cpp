/*
 * Shows the event's rules and keeps a row of dots in step with the page in view. The scroll
 * reports page changes through the global event manager, which the window listens to only while it
 * is enabled. The first dot is lit at start, before any swipe has been reported.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/util/helper/Helper.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"

class Hashtable;

namespace Logic::Global::GameEvents {
// The rules of the event, on pages to swipe through.
class UIChristmasHelpWindow : public AWindowBase {
 public:
  std::vector<Ref<Image>> swipeDots;  // one for each page
  FIELDS(UIChristmasHelpWindow, AWindowBase, swipeDots)

  void SetActiveDot(int index);

  void OnEnabled() override;
  void OnStart() override { SetActiveDot(0); }
  void OnDisabled() override;

 private:
  void OnPageChanged(const Hashtable& args);
};

void UIChristmasHelpWindow::OnEnabled() {
  AWindowBase::OnEnabled();
  EventManager::AddListener(GameEventType::ON_SWIPE_SCROLL_ITEM_CHANGED, this, &Self::OnPageChanged);
}

void UIChristmasHelpWindow::OnDisabled() {
  AWindowBase::OnDisabled();
  EventManager::RemoveListener(GameEventType::ON_SWIPE_SCROLL_ITEM_CHANGED, this, &Self::OnPageChanged);
}

void UIChristmasHelpWindow::OnPageChanged(const Hashtable& args) {
  // The event is global, so the id of the parent window tells this window's scroll from another's.
  if (args.Get<int>("ParentWindowId") == object.Id()) SetActiveDot(args.Get<int>("SelectedElementId"));
}

void UIChristmasHelpWindow::SetActiveDot(int index) {
  // Every dot is set again, so the old one needs no remembering. An index outside the row leaves
  // them all inactive.
  for (int dot = 0; dot < std::ssize(swipeDots); dot++)
    swipeDots[dot]->sprite = Helper::Sprites::LoadByName("Sprites/UI/christmas_ui",
                                                         dot == index ? "ScrollDot_Active" : "ScrollDot_Inactive");
}
}  // namespace Logic::Global::GameEvents
