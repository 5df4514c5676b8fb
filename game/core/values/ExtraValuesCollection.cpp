/*
 * Keeps one number per key and raises CollectionChanged after the change is made, so listeners
 * read the new state. Set and Clear raise it even if nothing differs, Remove only if the key was
 * there.
 */
#include "game/core/values/ExtraValuesCollection.h"

void ExtraValuesCollection::Set(int key, float value) {
  values[key] = value;
  ValuesCollectionChanged();
}

void ExtraValuesCollection::Add(int key, float value) {
  if (!values.emplace(key, value).second)
    throw std::invalid_argument("a value under the key " + std::to_string(key) + " is there already");
  ValuesCollectionChanged();
}

bool ExtraValuesCollection::Remove(int key) {
  if (!values.erase(key)) return false;
  ValuesCollectionChanged();
  return true;
}

void ExtraValuesCollection::Clear() {
  values.clear();
  ValuesCollectionChanged();
}

void ExtraValuesCollection::ValuesCollectionChanged() { CollectionChanged(*this); }

float ExtraValuesCollection::Multiplier() const {
  // Starting at 1 lets an empty collection leave the multiplied value unchanged.
  float product = 1;
  for (const auto& [key, value] : values) product *= value;
  return product;
}

float ExtraValuesCollection::Adder() const {
  float sum = 0;
  for (const auto& [key, value] : values) sum += value;
  return sum;
}
