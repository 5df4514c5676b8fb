/*
 * Flies the info panel in and out and fills it with the texts and bars of a good. One flag blocks
 * a new flight while another runs, and the shown flag changes at the start of the way in but at
 * the end of the way out. New content is swapped in while the text group is faded out, so the
 * flight and the content have separate tweens. The shop manager decides how a record is read.
 */
#include "game/shop/info/ShopInfoControl.h"

#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/info/InfoPanelFullSetItem.h"
#include "game/shop/info/ProgressBarControl.h"
#include "game/shop/info/ShopStats.h"
#include "game/shop/items/ShopData.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/input/Input.h"

void ShopInfoControl::OnStart() {
  for (const Ref<ProgressBarControl>& bar : {attackBar, defenceBar, durationBar})
    if (bar) bar->SetBarState(false);
  // The panel starts hidden, transparent and at scale zero, which is where the way out also ends.
  IsShowed = effectActive = false;
  SetOpacity(0);
  panelRect->SetLocalScale({});
  object.SetActive(false);
}

void ShopInfoControl::OnFrame() {
  if (Input::BackDown()) OnInfoPanelClose();
}

void ShopInfoControl::OnDestroyed() {
  // The tweens' callbacks use this object, so none may run on after it is gone.
  for (const Tween& tween : {positionTween, scaleTween, fadeTween, changeTextTween}) tween.Kill();
}

void ShopInfoControl::ShowPanel() {
  // A call during a flight is dropped, not queued; this holds for HidePanel too.
  if (effectActive) return;
  effectActive = IsShowed = true;
  object.SetActive(true);
  // Listeners hear of the opening before the flight, with IsShowed already true.
  OnStateChanged();
  panelRect->SetPosition(startPoint->Position());
  Fly(showedPoint->Position(), 1, Ease::InOutCubic).OnEnd([this] { effectActive = false; });
}

void ShopInfoControl::HidePanel() {
  if (effectActive) return;
  effectActive = true;
  Fly(startPoint->Position(), 0, Ease::InCubic).OnEnd([this] {
    // The flags are cleared before listeners are told, so one that calls ShowPanel from the event
    // is not turned away.
    effectActive = IsShowed = false;
    object.SetActive(false);
    OnStateChanged();
  });
}

// Size and opacity go to `presence` on the way.
Tween ShopInfoControl::Fly(Vector3 place, float presence, Ease ease) {
  fadeTween =
      TweenValue(panelGroup->alpha, presence, effectTime, [this](float opacity) { SetOpacity(opacity); }).Ease(ease);
  positionTween = MoveTo(panelRect, place, effectTime).Ease(ease);
  // All three tweens last effectTime; the caller hangs its end step on the scale tween alone.
  return scaleTween = ScaleTo(panelRect, presence, effectTime).Ease(ease);
}

void ShopInfoControl::SetOpacity(float opacity) {
  panelGroup->alpha = opacity;
  if (darkBg) darkBg->alpha = opacity;
}

void ShopInfoControl::OnInfoPanelClose() {
  // Back does nothing while the panel is hidden or in flight.
  if (!IsShowed || effectActive) return;
  Ref<ShopInfoControl> above = shopManager->noMoneyPopup;
  // The popup about missing money is a panel of this same class. While it is open it gets the back
  // key first; the comparison with this lets the popup close itself.
  if (above && above.Get() != this && above->IsActive()) return;
  SoundsManager::PlaySound("Click");
  HidePanel();
}

Tween ShopInfoControl::FadeContent(float opacity) {
  // Two fades at once would pull the same opacity in different directions. Each takes half of
  // effectTime, so out and in together last as long as one flight.
  changeTextTween.Kill();
  return changeTextTween = FadeTo(groupAlpha, opacity, effectTime / 2);
}

void ShopInfoControl::SetPanelData(std::shared_ptr<ShopData> loadedData) {
  // If the shop goes on to another kind during the fade, the record's index would name a good of that kind.
  FadeContent(0).OnEnd([this, loadedData, kind = shopManager->NextType] {
    // On either condition the group stays faded out until a later call brings content.
    if (!loadedData || kind != shopManager->CurrentType()) return;
    ShowContent(*loadedData);
    changeTextTween = FadeTo(groupAlpha, 1, effectTime / 2);
  });
}

void ShopInfoControl::ShowContent(const ShopData& loadedData) {
  ShopPanelDataType kind = shopManager->CurrentType();
  bool isClothes = kind == ShopPanelDataType::Armour || kind == ShopPanelDataType::TankMode_Armour;
  // The region matters only for clothes; in other kinds a leftover FullSet is ignored.
  bool isFullSet = isClothes && shopManager->CharaterRegionToLoad == CharacterBodyRegion::FullSet;
  (isFullSet ? fullSetDescriptionText : descriptionText)->SetLocalizationDynamic(loadedData.currentDescription);
  panelToggle->SetObjectState(!isFullSet);
  SetBarStates(loadedData);
  if (isFullSet) ShowFullSet(loadedData);
}

void ShopInfoControl::ShowFullSet(const ShopData& set) {
  const auto& clothes = *Logic::Global::ClothesManager::instance;
  auto icons = clothes.GetAllSetIcons(set.GetItemIndex());
  std::vector<int> owned = clothes.GetAllClothesProgressForSet(set.GetItemIndex());
  // Goes by the places in the panel, not by the icons: with 5 places and 3 icons, places 3 and 4
  // are switched off. A piece with no entry in owned counts as not owned.
  for (size_t i = 0; i < fullSetItems.size(); i++) {
    bool hasPiece = i < icons.size() && icons[i];
    fullSetItems[i]->object.SetActive(hasPiece);
    if (hasPiece) fullSetItems[i]->SetData(icons[i], i < owned.size() && owned[i] == 1);
  }
}

void ShopInfoControl::SetBarStates(const ShopData& loadedData) {
  // No value hides the bar, while a value of 0 shows it empty. Values are percentages: 45 becomes
  // a fill of 0.45.
  auto show = [](Ref<ProgressBarControl> bar, BarStates measures, std::optional<float> value) {
    if (bar) value ? bar->SetBarSizes(measures, *value / 100) : bar->SetBarState(false);
  };
  ShopStats stats = ShopStats::Of(loadedData, *shopManager);
  show(attackBar, BarStates::Attack, stats.attack);
  show(defenceBar, BarStates::Defence, stats.defence);
  show(durationBar, BarStates::Duration, stats.duration);
}
