#pragma once
#include <map>

#include "runtime/object/Event.h"

// Factors that several requesters contribute to one value. Each sets and removes its own, by its object's id.
class ExtraValuesCollection {
 public:
  Event<ExtraValuesCollection&> CollectionChanged;

  float operator[](int key) const { return values.at(key); }
  void Set(int key, float value);
  // An error when the key is there already.
  void Add(int key, float value);
  bool Remove(int key);
  void Clear();
  void ValuesCollectionChanged();

  const std::map<int, float>& Values() const { return values; }
  float Multiplier() const;
  float Adder() const;

 private:
  std::map<int, float> values;
};
