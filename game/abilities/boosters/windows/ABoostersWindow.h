#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace Logic::Boosters::UI {

// What both windows of the boosters share: two answers, and a purse that does not lead out of the level.
class ABoostersWindow : public AWindowBase {
 public:
  Ref<Button> closeButton, applyButton;
  Ref<CanvasGroup> interaction;
  FIELDS(ABoostersWindow, AWindowBase, closeButton, applyButton, interaction)

  std::function<void()> OnApply, OnCancel;

  void OnCreated() override;

 protected:
  virtual void Apply() = 0;
  void Cancel() { CloseWith(OnCancel); }
  void InternalBack() override { Cancel(); }
  // Only the first answer counts.
  void CloseWith(const std::function<void()>& answer);
  virtual void CloseWindow();
  void SetInputEnabled(bool on);

 private:
  Routine Appear();
  void TakePurse(IWindow&);
  void LeavePurse(IWindow&);
  void OnPurseClicked(ACurrencyPanel::ClickedEventArgs& args);
};

}  // namespace Logic::Boosters::UI
