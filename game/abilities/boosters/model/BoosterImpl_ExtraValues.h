#pragma once
#include <stdexcept>
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Boosters::Implementations::Model {

// One factor among those of another object's figure. The collection may be gone before the booster, with its owner.
class BoosterImpl_ExtraValues : public IBoosterImplementation {
 public:
  BoosterImpl_ExtraValues(int id, Ref<Object> owner, ExtraValuesCollection* collection)
      : id(id), owner(owner), collection(collection) {
    if (!owner || !collection) throw std::invalid_argument("collection");
  }

  RangedFloat Scaler = 0.5f;

  void Activate() override {
    if (owner) collection->Set(id, Scaler.Random());
  }
  void Dispose() override {
    if (owner) collection->Remove(id);
  }

 private:
  int id;
  Ref<Object> owner;
  ExtraValuesCollection* collection;
};

}  // namespace Logic::Boosters::Implementations::Model
