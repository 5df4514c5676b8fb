#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"

// On the menu's ticket counter, which lies where wide windows have a corner: it shows only beside those that sell
// tickets, and while some fly to it.
class MenuTickets : public Component {
  FIELDS(MenuTickets, Component)

 public:
  void OnFrame() override {
    using Windows = WindowManager::Utility;
    UITicketIndicator& counter = *Get<UITicketIndicator>();
    bool isShown = !Windows::IsAnyModalWindowActive() || counter.IsFlyingEffectPlaying() ||
                   Windows::IsWindowOpened(WindowHandler::SingleBuyNewTickets) ||
                   Windows::IsWindowOpened(WindowHandler::DonatePanel);
    isShown ? counter.VisibilityDisabler().TryDeactivate(Id()) : counter.VisibilityDisabler().Activate(Id());
  }
};
