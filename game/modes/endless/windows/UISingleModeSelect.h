/*
 * Declares a window with two pages, each a canvas group, and the buttons that lead between them.
 * Both turns go through the same TurnPage with the two groups in swapped roles, so forward and
 * back share one transition and differ only in the order of its arguments.
 */
#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/time/Tween.h"

class Button;
class CanvasGroup;
class Text;
namespace View {
class ToggleableObjects;
}

namespace UI::SingleMode {
class UINewSingleBarControl;
class UISingleCardControl;

// A direct way into the endless mode, on two pages: the choice of its kind, and the tickets with the day's rewards.
class UISingleModeSelect : public UIBase {
 public:
  Ref<UISingleCardControl> cardControl;
  Ref<UINewSingleBarControl> barControl;
  Ref<Text> attemptsCountText;
  Ref<Button> classicModeSelectButton, newModeSelectButton, newModeEnterButton, newModeInfoBackButton;
  Ref<View::ToggleableObjects> newModeButtonToggle;
  Ref<CanvasGroup> modeSelectGroup, newModeInfoGroup;
  FIELDS(UISingleModeSelect, UIBase, cardControl, barControl, attemptsCountText, classicModeSelectButton,
         newModeSelectButton, newModeEnterButton, newModeInfoBackButton, newModeButtonToggle, modeSelectGroup,
         newModeInfoGroup)

  void OnClassicModeButtonClicked();
  // The page to leave comes first and the page to show second. Swapping them here would turn the
  // button into a second way back.
  void OnNewModeButtonClicked() { TurnPage(modeSelectGroup, newModeInfoGroup); }
  void OnNewModeEnterButtonClicked();
  // Undoes the turn above, so the two calls must keep naming the same pair of groups.
  void OnNewModeInfoBackButtonClicked() { TurnPage(newModeInfoGroup, modeSelectGroup); }
  void OnButtonClickCloseWindow() override;
  void ONTicketCountChanged(int newCount);
  void CheckNewModeState();
  void OnTimerExpired();

  void OnCreated() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  void TurnPage(Ref<CanvasGroup> from, Ref<CanvasGroup> to);
  void RefreshAttempts();

  bool selectionComplete = false, newModeGroupActive = false;
  Tween selectionEffect;
};
}  // namespace UI::SingleMode
