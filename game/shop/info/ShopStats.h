#pragma once
#include <optional>

class ShopData;
class ShopManager;

// The values of a good that its info panel shows, each from 0 to 100.
struct ShopStats {
  std::optional<float> attack{}, defence{}, duration{};

  // The good is one of the list that the shop shows.
  static ShopStats Of(const ShopData& good, const ShopManager& shop);
};
