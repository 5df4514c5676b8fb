/*
 * Runs the choice of boosters: it builds a tile for each known id, sells more through a second
 * window, and passes the selected ids to the activator. OnStart must fill the defaults before it
 * builds tiles, for the tiles read Boosters and Store. The selection itself lives in the tiles,
 * and Apply collects it from them at the end. Buying and reading about a booster both switch this
 * window's input off, and each way back from them must switch it on again.
 */
#include "game/abilities/boosters/windows/UIBoostersSelectionWindow.h"
#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/windows/UIBoosterInfoPresenter.h"
#include "game/abilities/boosters/windows/UIBoosterPresenter.h"
#include "game/abilities/boosters/windows/UIBoostersBuyWindow.h"
#include "game/core/sound/SoundsManager.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/storage/Saved.h"

namespace Logic::Boosters::UI {

void UIBoostersSelectionWindow::OnCreated() {
  ABoostersWindow::OnCreated();
  infoPresenter->Close();
  // ShowInfo switches the input off, and this is what switches it back on.
  infoPresenter->OnClose = [this] { SetInputEnabled(true); };
  boosterPresenterTemplate->object.SetActive(false);
  HidePointer();
  // The pointer must draw over the window, so it takes the same layer and an order three higher: a
  // window at 10 puts it at 13. If either has no canvas, the order is left alone.
  if (Ref<::Canvas> own = tutorialPointer->Get<::Canvas>(); own && Canvas()) {
    own->sortingLayer = Canvas()->sortingLayer;
    own->order = Canvas()->order + 3;
  }
}

void UIBoostersSelectionWindow::OnStart() {
  FillInDefaults();
  BuildTiles();
}

// Each default goes in only where the opener left a gap, so a value set before the first frame
// wins. The manager is needed even when nothing is missing.
void UIBoostersSelectionWindow::FillInDefaults() {
  BoostersManager& manager = BoostersManager::Instance();
  if (!Boosters) Boosters = manager.Boosters();
  if (!Store) Store = &manager.Store();
  if (!Activator) Activator = &manager.Activator();
  if (!BuyBooster)
    BuyBooster = [](const BoosterData& booster, int count) {
      // The charge is for the whole purchase: 3 boosters at 50 take 150. CanBuyBooster tests the
      // same product, and the two must stay in step.
      GameCurrencyManager::instance->SubtractCurrency(booster.Currency(), count * booster.price);
    };
  if (!CanBuyBooster)
    CanBuyBooster = [](const BoosterData& booster, int count) {
      return BoostersManager::CanAfford(booster.Currency(), count * booster.price);
    };
  // With no ids given, the first three of the catalogue are offered, in its own order; a shorter
  // catalogue gives fewer.
  if (AvailableBoosters.empty() && Boosters)
    for (const BoosterData& booster : Boosters->GetAll())
      if (AvailableBoosters.size() < 3) AvailableBoosters.push_back(booster.id);
  if (!OnApply) OnApply = [this] { Activator->ActivateBoosters(); };
}

// Clears the old tiles before it makes new ones, so it can run again. The template may sit under
// the same parent and is spared, because every tile is copied from it.
void UIBoostersSelectionWindow::BuildTiles() {
  presenters.clear();
  for (const Ref<Transform>& child : boosterPresentersParent->Children())
    if (child.Get() != &boosterPresenterTemplate->transform) Destroy(Ref<SceneObject>(child->object));
  for (BoosterId id : AvailableBoosters) {
    std::optional<BoosterData> booster = Boosters ? (*Boosters)[id] : std::nullopt;
    // An id that the catalogue does not know gets no tile, so there may be fewer tiles than ids.
    if (!booster) continue;
    Tile tile = Copy(boosterPresenterTemplate, boosterPresentersParent);
    // The template is inactive since OnCreated, so the copy has to be switched on.
    tile->object.SetName(ToText(id));
    tile->object.SetActive(true);
    PresentBooster(tile, *booster);
    presenters.push_back(tile);
  }
}

// Reads the stock at the moment of the call and hands it to the tile, which does not follow later
// changes. Whoever changes the stock must call this again, as Purchase does.
void UIBoostersSelectionWindow::PresentBooster(Tile tile, const BoosterData& booster) {
  auto onCantSelect = [this, tile] {
    SoundsManager::PlaySound(clickSound);
    PointPresenter(tile);
  };
  auto onToggled = [this, tile] {
    HidePointer();
    // The tile flips IsSelected before it calls back, so this sees the new state: the equip sound
    // for a selection, the click for its removal.
    SoundsManager::PlaySound(tile->IsSelected ? equipSound : clickSound);
  };
  tile->Present(
      booster, (*Store)[booster.id], [this, tile] { RequestBuy(tile); }, [this, tile] { ShowInfo(tile); }, onCantSelect,
      onToggled);
}

// Input stays off while the offer is up. Cancelling turns it on again, and so does Purchase at its
// end, so a new way out of the offer must do the same.
void UIBoostersSelectionWindow::RequestBuy(Tile tile) {
  SetInputEnabled(false);
  SoundsManager::PlaySound(clickSound);
  HidePointer();
  WindowManager::CreateWindowImmediate(WindowHandler::BoostersBuyPopUpWindow,
                                       [self = Ref(this), tile](UIBoostersBuyWindow& offer) {
                                         offer.Booster = tile->Booster();
                                         offer.BuyCount = self->buyCount;
                                         // A refusal plays its sound and keeps the offer open,
                                         // with the input of this window still off.
                                         offer.CanApply = [self, tile] {
                                           bool can = self->CanBuyBooster(tile->Booster(), self->buyCount);
                                           if (!can) SoundsManager::PlaySound(self->cantBuySound);
                                           return can;
                                         };
                                         offer.OnCancel = [self] { self->SetInputEnabled(true); };
                                         offer.OnApply = [self, tile] { self->Purchase(tile); };
                                       });
}

// The order matters: the stock must grow before the tile is presented again, because a tile with a
// count below one drops its selection.
void UIBoostersSelectionWindow::Purchase(Tile tile) {
  BoosterData booster = tile->Booster();
  BuyBooster(booster, buyCount);
  SoundsManager::PlaySound(buySound);
  Store->AddBoosters(booster.id, buyCount);
  // What was bought is selected at once, and the equip sound is left out if it was selected
  // already.
  if (!std::exchange(tile->IsSelected, true)) SoundsManager::PlaySound(equipSound);
  PresentBooster(tile, booster);
  HidePointer();
  SetInputEnabled(true);
  Additional::Modules::DodIrAreZezuzuvirIrarar::ItemPurchased(ToText(booster.id), "Boosters", booster.price,
                                                              booster.Currency());
}

void UIBoostersSelectionWindow::ShowInfo(Tile tile) {
  SetInputEnabled(false);
  SoundsManager::PlaySound(clickSound);
  infoPresenter->Present(tile->Booster());
  HidePointer();
}

bool UIBoostersSelectionWindow::IsTutorialPointerAlreadyWasShown() {
  return Saved::GetInt(TUTORIAL_POINTER_PREFS_KEY) == 1;
}

// Shows the player where to buy, once only: the saved flag is set before the pointer appears, and
// later calls return at the first line.
void UIBoostersSelectionWindow::PointPresenter(Tile tile) {
  if (IsTutorialPointerAlreadyWasShown()) return;
  Saved::SetInt(TUTORIAL_POINTER_PREFS_KEY, 1);
  tutorialPointer->SetActive(true);
  tutorialPointer->transform.SetPosition(tile->BuyButtonPosition());
}

void UIBoostersSelectionWindow::Apply() {
  if (!IsOpened()) return;
  infoPresenter->Close();
  // The selected ids must reach the activator before OnApply is handed on, since the default
  // OnApply activates what was added. With nothing selected, the window still closes and OnApply
  // is still passed.
  for (const Tile& tile : presenters)
    if (tile->IsSelected) Activator->Add(tile->Booster().id);
  CloseWith(OnApply);
}

void UIBoostersSelectionWindow::InternalBack() {
  // Going back peels off one layer at a time: an open info panel closes first, and only the next
  // step back cancels the window.
  if (infoPresenter->IsShown()) return infoPresenter->Close();
  Cancel();
}

void UIBoostersSelectionWindow::CloseWindow() {
  ABoostersWindow::CloseWindow();
  HidePointer();
}

}  // namespace Logic::Boosters::UI
