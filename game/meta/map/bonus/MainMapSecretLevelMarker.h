#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Canvas;
class Hashtable;
class Text;

// The map's button for the puzzle. It counts the cards, and is marked when there is something to play.
class MainMapSecretLevelMarker : public UIBase {
 public:
  Ref<SceneObject> markerItem, mark;
  Ref<Text> valueCardText;
  Ref<Canvas> cachedCanvas;  // may be missing
  FIELDS(MainMapSecretLevelMarker, UIBase, markerItem, mark, valueCardText, cachedCanvas)

  void CheckStateMarker();
  void SetText();

  void OnButtonClickGoPuzzleScene();
  OPERATIONS(UIBase, OnButtonClickGoPuzzleScene)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void OnEventHolderShowTutorial(const Hashtable&) { CheckStateMarker(); }
  Routine CheckInNextFrame();
};
