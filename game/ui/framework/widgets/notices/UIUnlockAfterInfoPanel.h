#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Text;

// The sentence that tells after which day something opens.
std::string UnlockedAfterText(int level);

// Tells that sentence beside something locked, for a while or until a press anywhere else.
class UIUnlockAfterInfoPanel : public Component {
 public:
  Ref<Transform> panelTransform;
  Ref<Text> infoTxt;
  float durationAnim = 0.25f;
  int openAfterLevel = 0;
  FIELDS(UIUnlockAfterInfoPanel, Component, panelTransform, infoTxt, durationAnim, openAfterLevel)

  void SetInfoText(int level);
  void ShowPanel();
  void ClosePanel();
  OPERATIONS(Component, SetInfoText, ShowPanel, ClosePanel)

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  Routine ShowForAWhile();
  Routine Shrink();
  void Scale(Vector3 to);
  void OnLanguageChanged() { SetInfoText(openAfterLevel); }

  bool infoPanelShowed = false, closingStarted = false;
  Tween scaling;
};
