#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/time/Tween.h"

class Raycaster;

namespace View::Shop::Donation {

// An explanation that springs up, stays a few seconds and shrinks away; a tap beside it ends it sooner. All in real
// time.
class InfoButtonControl : public UIBase {
 public:
  Ref<Transform> panelTransform;
  Ref<Image> panelBack;      // may be missing
  Ref<Raycaster> raycaster;  // none: the nearest above
  Vector3 targetScale{1, 1, 0};
  float panelShowTime = 4;
  FIELDS(InfoButtonControl, UIBase, panelTransform, panelBack, raycaster, targetScale, panelShowTime)

  void SetInfoText(const std::string& newText);
  void ShowPanel();
  void ClosePanel();
  void OnClosePanelButtonClicked();
  void ForceClosePanel();
  OPERATIONS(UIBase, ShowPanel, ClosePanel, OnClosePanelButtonClicked, ForceClosePanel)

  void OnCreated() override;
  void OnFrame() override;
  void OnDisabled() override;

 protected:
  virtual Routine ShowInfoPanel();
  virtual Routine HideInfoPanel();
  void KillTweens();

  bool panelShowed = false;      // it has sprung up
  bool infoPanelShowed = false;  // from the first to the last moment that it is seen
  bool closingStarted = false;   // before its time
  Tween scaleTween, fadeTween;

 private:
  void Animate(Vector3 scale, float backAlpha);
  void Run(Routine motion);

  RoutineHandle routine;
};

}  // namespace View::Shop::Donation
