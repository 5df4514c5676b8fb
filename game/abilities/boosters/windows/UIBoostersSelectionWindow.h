/*
 * Declares the window where boosters are selected and bought. An opener may set the catalogue, the
 * store, the activator, the offered ids and the two purchase functions before OnStart; the window
 * then works through these members alone, so a caller can swap the source of stock or the way of
 * paying.
 */
#pragma once
#include "game/abilities/boosters/catalogue/BoosterData.h"
#include "game/abilities/boosters/windows/ABoostersWindow.h"
#include "game/core/sound/PlaySoundSettings.h"

namespace Logic::Boosters {
class BoostersActivator;
class BoostersContainer;
class BoostersStore;
}  // namespace Logic::Boosters

namespace Logic::Boosters::UI {

class UIBoosterInfoPresenter;
class UIBoosterPresenter;

// Lets the player choose, buy and read about the boosters for a level.
class UIBoostersSelectionWindow : public ABoostersWindow {
 public:
  static constexpr const char* TUTORIAL_POINTER_PREFS_KEY = "UIBoostersSelectionWindow-tutorial-pointer-showed";

  Ref<UIBoosterPresenter> boosterPresenterTemplate;
  Ref<Transform> boosterPresentersParent;
  Ref<UIBoosterInfoPresenter> infoPresenter;
  Ref<SceneObject> tutorialPointer;
  SoundName equipSound, buySound, cantBuySound, clickSound{"Click"};
  int buyCount = 1;  // what one purchase brings
  FIELDS(UIBoostersSelectionWindow, ABoostersWindow, boosterPresenterTemplate, boosterPresentersParent, infoPresenter,
         tutorialPointer, equipSound, buySound, cantBuySound, clickSound, buyCount)

  // What its opener leaves out, it fills in at its first frame.
  std::vector<BoosterId> AvailableBoosters;
  Ref<BoostersContainer> Boosters;
  // Store and Activator are plain pointers that the window does not own, so what they point to
  // must outlive it.
  BoostersStore* Store = nullptr;
  BoostersActivator* Activator = nullptr;
  // Both functions receive the number of boosters and must work out the total price themselves.
  std::function<bool(const BoosterData&, int count)> CanBuyBooster;
  std::function<void(const BoosterData&, int count)> BuyBooster;

  // Reads the saved flag, so the answer holds for every window of this kind and not for one
  // instance.
  static bool IsTutorialPointerAlreadyWasShown();

  void OnCreated() override;
  void OnStart() override;

 protected:
  void Apply() override;
  void InternalBack() override;
  void CloseWindow() override;

 private:
  using Tile = Ref<UIBoosterPresenter>;

  void FillInDefaults();
  void BuildTiles();
  void PresentBooster(Tile tile, const BoosterData& booster);
  void RequestBuy(Tile tile);
  void Purchase(Tile tile);
  void ShowInfo(Tile tile);
  void PointPresenter(Tile tile);
  void HidePointer() { tutorialPointer->SetActive(false); }

  // The tiles of the last BuildTiles, without the template; Apply reads the selection from here.
  std::vector<Tile> presenters;
};

}  // namespace Logic::Boosters::UI
