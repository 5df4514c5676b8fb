/*
 * Declares the board of equipped slots, which keeps one state, one flag for being out and two
 * counters used while filling. The state decides both the layout and the content. The manager and
 * first state must be set before any call that looks up a parent. Changing the state lays the
 * board out anew, while refreshing the data only refills it.
 */
#pragma once
#include "game/shop/InventoryStates.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

enum class ShopPanelDataType : int;
class InventoryPanelItem;
class ShopManager;
class ShopPopupPanel;
class Sprite;
class Text;

// The board beside the tank that shows what is equipped in the slots which the open tab fills.
class InventoryPanelControl : public Component {
 public:
  struct SlotContent {
    Ref<Sprite> sprite{};
    int count = 0;
  };

  Ref<Sprite> large, small;
  // The large board is two rows high, the small one a single row of two slots.
  float bigPanelHeight = 440, smallPanelHeight = 220;
  Ref<ShopPopupPanel> bigPanel;
  // A shared pool: each refill hands the items out from the front, whatever their kind.
  std::vector<Ref<InventoryPanelItem>> bigPanelItems;
  std::vector<Ref<Text>> bigPanelTitles;
  // Runs parallel to bigPanelTitles and needs at least as many entries as the fullest layout has
  // titles, which is two.
  std::vector<Ref<SceneObject>> bigPanelTitlesBacks;
  std::vector<float> smallPanelOffsets{0, 0};  // for projectiles and sub-weapons, for skills
  FIELDS(InventoryPanelControl, Component, large, small, bigPanelHeight, smallPanelHeight, bigPanel, bigPanelItems,
         bigPanelTitles, bigPanelTitlesBacks, smallPanelOffsets)

  Shop::InventoryStates currentState = Shop::InventoryStates::None;
  // Already true while a changed board waits to slide in.
  bool panelShowed = false;

  void InitializeControl(Ref<ShopManager> manager, Shop::InventoryStates initialState);
  // Without force, setting the current state again does nothing.
  void ChangeConrolState(Shop::InventoryStates nextState, bool force = false);
  void OnStateChange();
  // Lays the board out again in the same state, for when ownership or the number of slots has
  // changed.
  void RefreshPanels() { OnStateChange(); }
  void RefreshData();
  void SetNewBigPanelData();
  void ShowPanel(float yOffset, float height, Ref<Sprite> bg);
  void HidePanel();
  SlotContent GetSelectedData(ShopPanelDataType type, int index) const;

  // The parent whose slots are shown, by its position in the shop; 999 where the shown kind has none.
  int GetTowerIndex() const;
  int GetWeaponIndex() const;
  int GetTankWeaponIndex() const;
  int GetTankIndex() const;

  void OnSlotClicked(ShopPanelDataType dataType, int slotIndex);
  void OnSlotClickedRedirect(ShopPanelDataType type, int slotIndex);
  void OnDragStarted();
  bool CheckCurrentState(ShopPanelDataType type) const;
  int GetCurrentSlotIndex() const;
  void CantEquipEffect();
  void EquipedEffect(int slot);

  void OnCreated() override;

 private:
  void ShowSmallIf(bool isWanted, float yOffset);
  void ShowTowerLayout();
  void SlideIn(float yOffset, float height, Ref<Sprite> bg);
  void AddSection(const std::string& titleKey, ShopPanelDataType kind, int slots);
  void AddTitle(const std::string& key);
  void AddSlot(ShopPanelDataType kind, int slotNumber, const SlotContent& content);
  void AddTowerSlots();
  void AddSubWeaponSlots();
  // childKinds are the tabs that fill slots of the parent; equipped is a data index, the result a
  // position.
  int ChosenParent(ShopPanelDataType parentKind, std::initializer_list<ShopPanelDataType> childKinds,
                   int equipped) const;
  int ChosenTower() const;
  SlotContent GetGarageData(ShopPanelDataType type, int index) const;

  Ref<ShopManager> shopManager;
  // The pause between two boards; HidePanel cancels it.
  Tween bigPanelWaitTween;
  // Valid during one refill. Their sum is the place of the next title among its siblings.
  int filledTitles = 0, filledSlots = 0;
};
