#pragma once
#include "game/economy/rewards/windows/UIItemOpenedWindow.h"
#include "runtime/time/Tween.h"

class Sprite;
class Text;

namespace UICanvas::Window {

// The card of one notice in the window of what has opened.
class UIItemOpenedWindowItem : public Component {
 public:
  using Notice = UIItemOpenedWindow::Notice;

  Ref<Text> titleText, descriptionText;
  Ref<Image> itemImage;
  Ref<Button> itemButton;
  FIELDS(UIItemOpenedWindowItem, Component, titleText, descriptionText, itemImage, itemButton)

  virtual void OnItemButtonClicked();
  virtual void SetData(Notice item);

  void SetTitle(const std::string& text);
  void SetDescription(const std::string& text);
  void SetIcon(Ref<Sprite> sprite);
  void SetWindowReference(Ref<UIItemOpenedWindow> owner) { window = owner; }

 protected:
  void Describe(const std::string& key);
  void ShowGood(Ref<Sprite> icon);  // without an icon the card hides

  Notice cachedItem;
  Ref<UIItemOpenedWindow> window;
};

// A card that can have a finger pointing at its button.
class UIItemOpenedWindowPointedItem : public UIItemOpenedWindowItem {
  FIELDS(UIItemOpenedWindowPointedItem, UIItemOpenedWindowItem)

 public:
  void OnFrame() override;
  void OnDisabled() override;

 protected:
  void ShowFingerSoon();

 private:
  Tween fingerWaitTween;
  Ref<SceneObject> tutorialFinger;
};

}  // namespace UICanvas::Window
