/*
 * Declares the window that announces opened items and the table that ties a notice's group to a
 * card template. Callers fill it through SetData, or through SetDefaultData with the manager's own
 * notices. Cards get a reference to the window and can ask the player a question through
 * ShowRedirectPanel, whose two functions are kept until a button picks one.
 */
#pragma once
#include <memory>
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class ScrollView;
class SetLocalizationText;
namespace Logic::Additional {
class UnlockItem;
}
namespace UIWindowManager::Adapters::Animations::Implementation {
class ChainUnlockOpen;
}

namespace UICanvas::Window {

// Announces what has just opened: goods, levels and modes, each on a card that leads there.
class UIItemOpenedWindow : public AAutoOpenWindow {
 public:
  using Notice = std::shared_ptr<Logic::Additional::UnlockItem>;
  // AddView looks an entry up by ID and copies its view into the scroll content, so the view must
  // carry a UIItemOpenedWindowItem.
  struct ItemView {
    std::string ID;  // the notices' group
    Ref<SceneObject> view;
    RECORD(ID, view)
  };

  Ref<Button> closeButton;
  Ref<ScrollView> windowScrollRect;
  Ref<SceneObject> shadows, laurels;
  std::vector<ItemView> itemViews;
  Ref<::Canvas> redirectWindow;
  Ref<Button> redirectAgreeButton, redirectDeclineButton;
  Ref<SceneObject> windowOpenedEffect, glowParticles;
  Ref<SetLocalizationText> itemTitle;
  FIELDS(UIItemOpenedWindow, AAutoOpenWindow, closeButton, windowScrollRect, shadows, laurels, itemViews,
         redirectWindow, redirectAgreeButton, redirectDeclineButton, windowOpenedEffect, glowParticles, itemTitle)

  // A forced window leaves the manager's notices for the next one.
  void SetData(std::vector<Notice> items, bool forced, const std::string& customTitleKey = "");
  void SetDefaultData(bool forced);
  void ShowRedirectPanel(std::function<void()> onAgree, std::function<void()> onDecline);
  void EnableEffect();
  void UpdateScroll(int count);

  void OnCreated() override;
  void OnDisabled() override;

 protected:
  bool PauseGameWhenOpen() const override;

 private:
  bool AddView(const Notice& notice);  // true when chains fall for it
  void ShowTitle(IWindow&);
  void PlayOpenedEffect();
  void Celebrate(IWindow&);
  void OnAgree() { Redirect(redirectAgree); }
  void OnDecline() { Redirect(redirectDecline); }
  void Redirect(std::function<void()> answer);

  // Set by SetData and handed to the manager in OnDisabled.
  bool forceShow = false;
  // Found in OnCreated and used by SetData without a check.
  Ref<UIWindowManager::Adapters::Animations::Implementation::ChainUnlockOpen> openEffect;
  std::function<void()> redirectAgree, redirectDecline;
  // Stays in use unless SetData is given a title key of its own.
  std::string titleKey = "OpenedItems";
};

}  // namespace UICanvas::Window
