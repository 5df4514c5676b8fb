#pragma once

#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/loaders/IndexedShopDataLoader.h"

enum class ProjectileType : int;

// Lists what one of the castle's weapons can shoot. The first is the one that never runs out.
class ProjectilesShopDataLoader : public IndexedShopDataLoader {
 public:
  ProjectilesShopDataLoader() : IndexedShopDataLoader(ShopPanelDataType::Projectiles) {}

  ShopDataPtr LoadOneItem(int index) override;
  AdditionalShopData AdditionalDataChanged() override;
  int NewProjectileCount(int position) const;

 protected:
  explicit ProjectilesShopDataLoader(ShopPanelDataType kind) : IndexedShopDataLoader(kind) {}

  static std::vector<int> IndexesOf(const std::vector<ProjectileType>& types);  // of those that have a record
  std::vector<int> ListItems() override;
};
