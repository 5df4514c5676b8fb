#include "game/core/values/ExtraValuesCollection.h"

void ExtraValuesCollection::Set(int key, float value) {
  _values[key] = value;
  ValuesCollectionChanged();
}

void ExtraValuesCollection::Add(int key, float value) {
  if (!_values.emplace(key, value).second) throw std::invalid_argument("a value under the key " + std::to_string(key) + " is there already");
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

void ExtraValuesCollection::ValuesCollectionChanged() {
  _cachedMultiplier.reset();
  _cachedAdder.reset();
  CollectionChanged(*this);
}

float ExtraValuesCollection::Multiplier() const {
  if (!_cachedMultiplier) {
    _cachedMultiplier = 1.0f;
    for (const auto& [key, value] : _values) *_cachedMultiplier *= value;
  }
  return *_cachedMultiplier;
}

float ExtraValuesCollection::Adder() const {
  if (!_cachedAdder) {
    _cachedAdder = 0.0f;
    for (const auto& [key, value] : _values) *_cachedAdder += value;
  }
  return *_cachedAdder;
}
