#pragma once
#include "game/core/text/TextKey.h"
#include "game/tutorials/legacy/TutorialType.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/object/SceneObject.h"

class Image;
class Text;

// A window that explains one thing over the dimmed scene, and lifts what it speaks of above the dimming.
class TutorialBase : public AAutoOpenWindow {
 public:
  TutorialType tutorial = TutorialType::None;
  TextKey descriptionLocalizationKey;
  Ref<Text> description;
  float fadeDuration = 0.5f, fadeValue = 0.8f;
  std::vector<std::string> nameObjectForHighlight;
  std::string sortingLayerName = "UI";
  bool pauseWhenOpen = true;
  int icrementSortingOrderValue = 999;
  FIELDS(TutorialBase, AAutoOpenWindow, tutorial, descriptionLocalizationKey, description, fadeDuration, fadeValue,
         nameObjectForHighlight, sortingLayerName, pauseWhenOpen, icrementSortingOrderValue)

  virtual void OnButtonClickHideWindow();
  OPERATIONS(AAutoOpenWindow, OnButtonClickHideWindow)
  virtual void Hide();
  void SetHighlightObject();
  void SetDescriptionText();
  void FindAndChangeSortingLayer(const std::string& name);
  void SetSortingLayer(SceneObject& top);
  // Last first, so that what was lifted twice ends where it began.
  void BackSortingLayer();

  void OnCreated() override;
  void OnDestroyed() override;

 protected:
  bool PauseGameWhenOpen() const override { return pauseWhenOpen; }
  void InternalBack() override;
  void Complete(float hideDuration);
  static Ref<SceneObject> DrawAttention(Ref<SceneObject> marker, Vector2 viewportPoint, float size);
  static void HideSmallBanner();

  Ref<Image> background;
  bool isWindowHide = false;

 private:
  std::vector<std::function<void()>> putBack;
};
