#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/input/WorldTaps.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Hashtable;
class Text;

// The lock on a later puzzle, which says when it is tapped why it is there.
class ClosePuzzle : public Component, public ITappable, public IClickable {
 public:
  Ref<Text> text;
  Ref<Transform> infoPanel;
  Ref<SceneObject> background;  // catches the tap that ends the notice
  float durationAnim = 0.2f;
  FIELDS(ClosePuzzle, Component, text, infoPanel, background, durationAnim)

  void OnButtonClickHideBlockPanel();
  void HidePanelImmediately();
  void KillTween() { scalePanel.Kill(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnTap() override;
  void OnClick(const Finger& finger) override;

 private:
  void OnPuzzleScroll(const Hashtable&) { HidePanelImmediately(); }
  void ShowPanel(bool isShown);

  Tween scalePanel;
};
