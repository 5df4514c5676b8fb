/*
 * Shows a locked chest with the player's money against its price, and stays open until the chest
 * has been revealed. Initialize stores what to show, and the Opened event or a later Initialize
 * spawns it. The end of the reveal animation sets canClose, which the close button and the back
 * action both go through.
 */
#include "game/core/caching/ResourcesPath.h"
#include "game/economy/chests/UIPresentBox.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

// Shows a chest that can't be opened yet, and how far the player is from it.
class UIRewardsChestClosedWindow : public AAutoOpenWindow {
 public:
  struct ChestHandlers {
    ResourcesPath<SceneObject> lootBoxSimple, lootBoxPremium;
    RECORD(lootBoxSimple, lootBoxPremium)
  };

  Ref<Button> closeButton;
  Ref<Transform> chestHolder;
  Ref<Text> priceLabel;
  ChestHandlers chestTemplates;
  FIELDS(UIRewardsChestClosedWindow, AAutoOpenWindow, closeButton, chestHolder, priceLabel, chestTemplates)

  void Initialize(const ResourcesPath<SceneObject>& chest, float money, float chestPrice);

  void OnCreated() override;
  void OnStart() override;

 protected:
  void InternalBack() override { CloseIfAllowed(); }

 private:
  void OnWindowIsOpen(IWindow&) { SpawnChest(); }
  void SpawnChest();
  void CloseIfAllowed();

  ResourcesPath<SceneObject> chestTemplate;
  float currentMoney = 0, price = 0;
  bool canClose = false;
};

void UIRewardsChestClosedWindow::OnCreated() {
  AAutoOpenWindow::OnCreated();
  closeButton->clicked.Add(this, &Self::CloseIfAllowed);
  priceLabel->object.SetActive(false);
  Opened.Add(this, &Self::OnWindowIsOpen);
}

void UIRewardsChestClosedWindow::OnStart() {
  AAutoOpenWindow::OnStart();
  // If no chest was set by now, the window falls back to the premium one with 230 of 3200.
  if (chestTemplate.Value().empty()) Initialize(chestTemplates.lootBoxPremium, 230, 3200);
}

void UIRewardsChestClosedWindow::Initialize(const ResourcesPath<SceneObject>& chest, float money, float chestPrice) {
  chestTemplate = chest;
  currentMoney = money;
  price = chestPrice;
  // Before the window is open, storing the values is enough, since Opened spawns the chest; after
  // that the shown chest must be replaced here.
  if (IsOpened()) SpawnChest();
}

void UIRewardsChestClosedWindow::SpawnChest() {
  using Logic::Global::GameEvents::UIPresentBox;
  // Clears the holder first, so that a second call doesn't leave two chests in it.
  for (const Ref<Transform>& old : chestHolder->Children()) Destroy(Ref<SceneObject>(old->object));
  UIPresentBox::Create(chestTemplate, chestHolder)
      ->PlayAnimation([this] { canClose = true; }, UIPresentBox::Animation::RevealClosedChest);
  // Money 230 and price 3200 give "230/3200".
  priceLabel->text = Format("{0:#0}/{1:#0}", currentMoney, price);
  priceLabel->object.SetActive(true);
}

void UIRewardsChestClosedWindow::CloseIfAllowed() {
  if (canClose) Close();
}
