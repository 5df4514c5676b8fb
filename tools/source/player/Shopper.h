#pragma once
#include <string>
#include <vector>

#include "tools/source/player/Hands.h"
#include "tools/source/player/Road.h"

enum class ShopPanelDataType : int;

namespace AutoPlay {

// Spends the purse in the shop: looks through the lists of one road, and takes what helps most for its price. When that
// costs more than he has, he saves for it sooner than buy something much poorer.
class Shopper {
 public:
  explicit Shopper(Hands& hands) : hands(hands) {}

  // In the shop's menu. Gives the names of what he has bought.
  std::vector<std::string> Spend(Road road);

  // What he is about to pay for, and how much of it he owns: that grows with each purchase and upgrade.
  struct Purchase {
    int shelf, position, owned, purse, price;
  };
  std::function<void(const Purchase&)> beforePaying;
  // In the shop's menu: how much he owns of that good now.
  int LookUp(int shelf, int position);

  // One list of the shop, and what its goods are worth to him.
  struct Shelf {
    Road road;
    const char* entry;
    ShopPanelDataType kind;
    float worthOfNew, worthOfUpgrade;
  };

 private:
  struct Offer {
    const Shelf* shelf;
    int position;
    bool isUpgrade;
    int price;
    float worth;
    std::string name;
    float Bargain() const { return worth / static_cast<float>(std::max(price, 1)); }
  };

  void Browse(const Shelf& shelf);
  void AimAtNextRung(const Shelf& shelf);
  const Offer* Choose() const;
  bool Take(const Offer& offer);
  bool Open(const Shelf& shelf);
  bool Select(int position);

  Hands& hands;
  std::vector<Offer> offers;
  std::string openEntry;
};

}  // namespace AutoPlay
