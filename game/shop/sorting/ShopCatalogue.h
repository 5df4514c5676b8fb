#pragma once
#include <vector>

enum class ShopPanelDataType : int;

// Which goods there are of a kind, whatever inventory holds them. They go by item index, those of the garage by uid.
namespace ShopCatalogue {
std::vector<int> NaturalOrder(ShopPanelDataType kind);
// False while it waits for its bundle.
bool IsLoaded(ShopPanelDataType kind, int itemIndex);
bool IsPlayerBundleLoaded();
}  // namespace ShopCatalogue
