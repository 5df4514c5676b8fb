#pragma once

enum class CharacterBodyRegion : int;
class IEquippedClothes;

// What the shop's buttons do to the clothes of the tank's gunner. The price is the caller's to take.
class ClothesShopActions {
 public:
  explicit ClothesShopActions(IEquippedClothes& clothes) : clothes(clothes) {}

  // False when it failed. Nobody puts it on.
  bool Buy(CharacterBodyRegion region, int clothesIndex);
  bool Equip(CharacterBodyRegion region, int clothesIndex);  // false when he wore it already
  void Deequip(CharacterBodyRegion region);
  void Preview(CharacterBodyRegion region);  // what he wears
  void Preview(CharacterBodyRegion region, int clothesIndex);

 private:
  IEquippedClothes& clothes;
};
