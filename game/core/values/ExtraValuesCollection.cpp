#include "game/core/values/ExtraValuesCollection.h"

void ExtraValuesCollection::Set(int key, float value) {
  _values[key] = value;
  ValuesCollectionChanged();
}

void ExtraValuesCollection::Add(int key, float value) {
  if (!_values.emplace(key, value).second)
    throw std::invalid_argument("a value under the key " + std::to_string(key) + " is there already");
  ValuesCollectionChanged();
}

bool ExtraValuesCollection::Remove(int key) {
  if (!_values.erase(key)) return false;
  ValuesCollectionChanged();
  return true;
}

void ExtraValuesCollection::Clear() {
  _values.clear();
  ValuesCollectionChanged();
}

void ExtraValuesCollection::ValuesCollectionChanged() { CollectionChanged(*this); }

float ExtraValuesCollection::Multiplier() const {
  float product = 1;
  for (const auto& [key, value] : _values) product *= value;
  return product;
}

float ExtraValuesCollection::Adder() const {
  float sum = 0;
  for (const auto& [key, value] : _values) sum += value;
  return sum;
}
