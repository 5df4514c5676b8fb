#pragma once
#include <map>

#include "game/core/util/CoreModule.h"
#include "game/data/records/weapon/TowerWeaponData.h"
#include "game/shop/sorting/ShopSortingData.h"

// Puts the goods of each kind into their authored order, and translates between an item's index and its position in
// the shop.
class ShopSorterModule : public CoreModule {
 public:
  static inline Ref<ShopSorterModule> instance;

  Ref<Model::ShopSorting::ShopSortingData> sortingData;
  FIELDS(ShopSorterModule, CoreModule, sortingData)

  // None for a kind without a list, and before the lists are made.
  static const std::vector<int>* RequestSortingIndexes(ShopPanelDataType kind);
  // Both give back what they were asked, where the list has no answer. They count as ListedIndexes does.
  static int TransformIndexForSelectedItem(ShopPanelDataType kind, int originalIndex);
  static int InverseTransformIndexForSelectedItem(ShopPanelDataType kind, int index);
  static std::vector<TowerWeaponType> RequestTowerSlotSortingIndexes(int towerIndex, int slotIndex);
  template <class T>
  static const T* RequestSorting(ShopPanelDataType kind) {
    const T* found = nullptr;
    if (instance && instance->sortingData)
      instance->sortingData->VisitList(kind, [&]<class List>(const List& list) {
        if constexpr (std::is_same_v<List, T>) found = &list;
      });
    return found;
  }

  // The authored order, or without one the natural order.
  static std::vector<int> DisplayOrder(ShopPanelDataType kind);
  // The same without the goods that wait for their bundle.
  static std::vector<int> AvailableIndexes(ShopPanelDataType kind);
  // What positions mean: the list that this scene was last given, for a bundle may arrive while that is shown.
  static std::vector<int> ListedIndexes(ShopPanelDataType kind);
  static void KeepAnswered(ShopPanelDataType kind, const std::vector<int>& indexes);

  void RegenerateAllIndexes();

  void OnCreated() override;
  void OnStart() override { StartRoutine(Sort()); }

 private:
  Routine Sort();
  std::vector<int> Generate(ShopPanelDataType kind) const;
  void ForgetAnswers() { answeredIndexes.clear(); }

  std::map<ShopPanelDataType, std::vector<int>> sortedIndexes, answeredIndexes;
  std::vector<TowerWeaponType> sortedTowerWeaponTypes;
};
