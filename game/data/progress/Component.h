#pragma once
#include <string>

#include "game/core/values/IndexerWrapper.h"

namespace Logic::Global::Data {

// One saved number of the tank's garage, kept as a text under its prefix and identifier. It is no part of a scene.
// Derived classes give the number its meaning, and load it in their constructors.
class Component : public IHasUIDGetter {
 public:
  int Uid() const override { return uid; }

  void Save() const;
  // Without a saved value the state stays. A text that is no number counts as `unreadable`: where 0 would select
  // something, pass what stands for nothing.
  void Load(int unreadable = 0);
  bool HasData() const;
  void ResetData();

 protected:
  Component(std::string prefix, std::string identifier)
      : prefix(std::move(prefix)), identifier(std::move(identifier)) {}

  void ChangeState(int val);  // and saves it
  void SetState(int val) { state = val; }
  std::string Serialize() const { return std::to_string(state); }
  void Deserialize(const std::string& data, int unreadable = 0);

  int uid = 0;
  std::string prefix, identifier;
  int state = 0;

 private:
  std::string Key() const { return prefix + identifier; }
};

}  // namespace Logic::Global::Data
