#include "game/meta/map/customization/UIDecoration.h"

#include "game/core/text/LocalizationManager.h"
#include "game/data/customization/DecorationData.h"
#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/DecorationThemeData.h"
#include "game/data/customization/PlayerCustomization.h"
#include "game/meta/map/customization/UICustomizationWindow.h"
#include "game/meta/map/customization/UIDecorationItem.h"
#include "game/meta/map/customization/UIDecorationPreview.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/storage/Saved.h"

void UIDecoration::Initialize(Ref<UI::Customization::UICustomizationWindow> window) {
  customizationWindow = window;
  decorationModule = PlayerCustomization::GetDecorationModule();
  confirmButton->ClearListeners();
  confirmButton->onButtonClick.Add(this, &UIDecoration::OnConfirmButtonClick);
  window->StartRoutine(PreparePreview());
  if (!Saved::Has(firstOpenKey)) Demonstrate();
}

void UIDecoration::OnTabOpened() { LoadThemes(); }

void UIDecoration::BackButtonClicked() {
  if (scrollTween) return;
  if (currentIndex >= 0) itemPreview->ClearPreview(items[currentIndex]->Theme());
  currentNestingIndex = std::max(currentNestingIndex - 1, 0);
  ClearThemePreview();
  LoadThemes();
}

bool UIDecoration::CanClosePanel() const { return !scrollTween && currentNestingIndex == 0; }

void UIDecoration::OnSelectionChanged(int newIndex) {
  if (std::exchange(currentIndex, newIndex) == newIndex) return;
  for (const auto& cell : items) cell->SetHighlightState(cell->ItemIndex() == newIndex);
}

void UIDecoration::EnterPremiumTheme(DecorationTheme theme) {
  Ref<DecorationThemeData> data = decorationModule->Item(theme);
  if (!data || data->ItemCount() == 0) return;
  currentNestingIndex++;
  parentTheme = theme;
  CheckItemCount(data->ItemCount());
  DisableAllItems();
  bool ownsAnItem = false;
  for (int i = 0; i < data->ItemCount(); i++) {
    Ref<DecorationData> item = data->Items()[i];
    if (!item || item->itemId == DecorationItemId::None) continue;
    items[i]->object.SetActive(true);
    items[i]->SetData(decorationModule, data, item);
    ownsAnItem |= !items[i]->IsLocked() && decorationModule->IsItemPurchased(item->itemId);
  }
  bool ownsTheme = decorationModule->IsThemePurchased(theme);
  SetConfirmObjectsState(ownsAnItem && ownsTheme);
  customizationWindow->ToggleBottomInfo(!ownsTheme, LocalizationManager::GetTextByKey("Decoration_unlock_tip"));
}

void UIDecoration::SetConfirmObjectsState(bool state) {
  confirmButton->object.SetActive(state);
  for (const auto& companion : confirmObjects) companion->SetActive(state);
}

void UIDecoration::PreviewTheme(DecorationTheme theme) { itemPreview->PreviewTheme(theme); }

void UIDecoration::ClearThemePreview() { itemPreview->SpawnEquippedTheme(); }

void UIDecoration::PreviewItem(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId,
                               bool isSelected) {
  itemPreview->PreviewItem(theme, slot, itemId, isSelected);
}

void UIDecoration::EnableHighlight(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId,
                                   bool isSelected) {
  itemPreview->EnableHighlight(theme, slot, itemId, isSelected);
}

void UIDecoration::ClearPreview(DecorationTheme theme, DecorationItemId itemId) {
  itemPreview->ClearPreview(theme, itemId);
}

void UIDecoration::OnEnabled() { DecorationModule::themeChanged.Add(this, &UIDecoration::OnThemeEquipped); }

void UIDecoration::OnDisabled() {
  DecorationModule::themeChanged.Remove(this, &UIDecoration::OnThemeEquipped);
  scrollTween.Kill();
  scrollRectRaycaster->blocksTouches = true;
}

Routine UIDecoration::PreparePreview() {
  co_await NextFrame();
  itemPreview->Prepare(decorationModule);
}

void UIDecoration::Demonstrate() {
  auto scrollTo = [this](double height) { scrollRect->SetPosition({0, static_cast<float>(height)}); };
  auto begin = [this, scrollTo] {
    scrollRectRaycaster->blocksTouches = false;
    scrollTo(0);
    Saved::SetInt(firstOpenKey, 1);
  };
  // It is held at its end, for in a window that has yet to spring up the way there can't be measured.
  Tween rest = TweenValue(0.f, 0, 1.5f, scrollTo), rise = TweenValue(0.f, 1, 1, scrollTo);
  scrollTween = Tween::Sequence().Wait(0.05f).Call(begin).Append(std::move(rest)).Append(std::move(rise));
  scrollTween.Clock(Clock::Real).Owner(this).OnEnd([this] { scrollRectRaycaster->blocksTouches = true; });
}

void UIDecoration::CheckItemCount(int count) {
  for (int i = static_cast<int>(items.size()); i < count; i++) {
    items.push_back(Copy(itemPrefab, scrollRect->content));
    items[i]->SetParent(this);
    items[i]->SetIndexation(this, i);
  }
}

void UIDecoration::DisableAllItems() {
  for (const auto& cell : items) cell->object.SetActive(false);
  currentIndex = -1;
}

void UIDecoration::LoadThemes() {
  parentTheme = decorationModule->EquippedTheme();
  CheckItemCount(decorationModule->ThemeCount());
  DisableAllItems();
  for (int i = 0; i < decorationModule->ThemeCount(); i++) {
    Ref<DecorationThemeData> data = decorationModule->Item(i);
    if (!data || data->theme == DecorationTheme::None) continue;
    items[i]->object.SetActive(true);
    items[i]->SetData(decorationModule, data);
    if (data->theme == parentTheme) currentIndex = i;
  }
  SetConfirmObjectsState(false);
  customizationWindow->ToggleBottomInfo(false, "");
}

void UIDecoration::OnThemeEquipped() {
  if (currentNestingIndex > 0) return;
  LoadThemes();
  ClearThemePreview();
}

void UIDecoration::OnConfirmButtonClick() {
  if (currentNestingIndex > 0) {
    decorationModule->ClearAllEquips(parentTheme);
    for (const auto& cell : items)
      if (cell->object.ActiveSelf()) cell->TryEquipItem();
    itemPreview->ClearPreview(parentTheme);
    BackButtonClicked();
  } else if (currentIndex >= 0) {
    decorationModule->EquipTheme(items[currentIndex]->Theme());
  }
  decorationModule->SaveDecorations();
}
