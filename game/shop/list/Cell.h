#pragma once
#include "game/shop/list/ItemData.h"
#include "runtime/canvas/controls/RecyclingList.h"
#include "runtime/time/Tween.h"

class Animator;
class Button;
class Hashtable;
class Image;
class ParticleSystem;
class ProgressBarControl;
class ShopItemsMonitorView;
class Text;
namespace View {
class TogglableImage;
}

namespace Shop {
// One good in the shop's list: its picture, its main figure, and whether it is locked, owned or equipped.
class Cell : public RecycledCell<ItemData, ItemContext> {
 public:
  Ref<Animator> itemAnimator;  // its state "scroll" is the cell's way along the list
  Ref<Image> itemHighlight;    // equipped
  Ref<SceneObject> itemBoughtIcon;
  Ref<Image> itemImage;
  Ref<Button> itemButton;
  Ref<ProgressBarControl> itemBar;
  Ref<SceneObject> itemCountHolder;
  Ref<Text> itemCount;
  Ref<View::TogglableImage> lockImage;       // active: a level opens it; else a purchase
  std::vector<Ref<SceneObject>> lockStates;  // open, locked
  Ref<Text> lockInfo;
  Ref<View::TogglableImage> infoButton;
  Ref<ShopItemsMonitorView> monitorView;
  Ref<SceneObject> upgradeHolder;
  Ref<Text> upgradeText;
  Ref<Animator> upgradeAnimator;             // seen only while it runs
  Ref<View::TogglableImage> itemBackToggle;  // active: for real money
  Ref<ParticleSystem> upgradeParticleSystem;
  FIELDS(Cell, Component, itemAnimator, itemHighlight, itemBoughtIcon, itemImage, itemButton, itemBar, itemCountHolder,
         itemCount, lockImage, lockStates, lockInfo, infoButton, monitorView, upgradeHolder, upgradeText,
         upgradeAnimator, itemBackToggle, upgradeParticleSystem)

  void UpdateContent(std::shared_ptr<ItemData> itemData) override;
  void UpdatePosition(float position) override;

  void OnCellClicked();
  void OnInfoClick();
  OPERATIONS(Component, OnInfoClick)
  void OnInfoChanged(bool newState);
  void OnMoneyChange();
  void OnUpgrade(const Hashtable& parameters);

  void SetItemSprite();
  void SetUpgradePanel(int currentUpgrade, int maxUpgrade, int cost, bool isBought);
  void DisableUpgradeHolder();
  void SetCountData(const ItemData& itemData);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  const ShopData& Good() const { return *cachedData->ShopItemData; }
  void FollowInfoPanel();
  void WatchForNews();
  void PlaceImage();
  void ShowStat();
  void ShowUpgradeHint(bool shown, float nextValue);
  void ShowLock();
  void WigglePadlock();

  Ref<ShopInfoControl> infoControl;
  std::shared_ptr<ItemData> cachedData;
  Vector2 initialSize, initialPosition;
  Ref<SceneObject> previewObject, previewTemplate;
  Tween lockTween, upgradeSwell;
  float initialParticlePace = 1;
  float currentPosition = 0;
};
}  // namespace Shop
