#pragma once
#include "game/data/customization/DecorationTheme.h"
#include "game/meta/map/customization/ISelectionChangeListener.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace UI::Customization {
class UICustomizationWindow;
class UIDecorationPreview;
}  // namespace UI::Customization

class CanvasGroup;
class DecorationModule;
class ScrollView;
class UIButton;
class UIDecorationItem;

// The list of themes, which turns into the list of a premium theme's items.
class UIDecoration : public Component, public UI::Customization::ISelectionChangeListener {
 public:
  Ref<ScrollView> scrollRect;
  Ref<CanvasGroup> scrollRectRaycaster;
  Ref<UIDecorationItem> itemPrefab;
  Ref<UI::Customization::UIDecorationPreview> itemPreview;
  Ref<UIButton> confirmButton;
  std::vector<Ref<SceneObject>> confirmObjects;
  FIELDS(UIDecoration, Component, scrollRect, scrollRectRaycaster, itemPrefab, itemPreview, confirmButton,
         confirmObjects)

  void Initialize(Ref<UI::Customization::UICustomizationWindow> window);
  void OnTabOpened();
  void BackButtonClicked();
  bool CanClosePanel() const;
  void OnSelectionChanged(int newIndex) override;
  void EnterPremiumTheme(DecorationTheme theme) override;
  void SetConfirmObjectsState(bool state);

  void PreviewTheme(DecorationTheme theme);
  void ClearThemePreview();
  void PreviewItem(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected);
  void EnableHighlight(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected);
  void ClearPreview(DecorationTheme theme, DecorationItemId itemId);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  static constexpr const char* firstOpenKey = "FirstOpen_DecorationWindow";

  Routine PreparePreview();
  // A newcomer sees the whole list pass by once.
  void Demonstrate();
  void CheckItemCount(int count);
  void DisableAllItems();
  void LoadThemes();
  void OnThemeEquipped();
  void OnConfirmButtonClick();

  Ref<UI::Customization::UICustomizationWindow> customizationWindow;
  Ref<DecorationModule> decorationModule;
  std::vector<Ref<UIDecorationItem>> items;
  int currentNestingIndex = 0, currentIndex = -1;
  DecorationTheme parentTheme = DecorationTheme::None;
  Tween scrollTween;
};
