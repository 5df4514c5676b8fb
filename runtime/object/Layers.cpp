/*
 * Answers which layer has which number and which pairs touch. The table behind it is read from
 * Layers.json at the first question and kept from then on. Contacts are one row of 32 bits per
 * layer, written in both directions, so the order of a pair makes no difference.
 */
#include "runtime/object/Layers.h"

#include <array>
#include <nlohmann/json.hpp>

#include "runtime/Log.h"
#include "runtime/content/Reader.h"

namespace {
struct Table {
  std::array<std::string, Layers::Count> names;
  std::array<uint32_t, Layers::Count> meets;

  Table() {
    meets.fill(~0u);
    Guarded("Layers.json", [&] {
      auto json = ContentReader::Parse(Content::Folder() / "Layers.json");
      for (auto& [name, number] : json.at("layers").items()) names.at(number.get<size_t>()) = name;
      // All bits start set and are only cleared here, so a pair touches only if neither layer's
      // list leaves the other out.
      for (auto& [name, others] : json.at("only").items()) {
        int layer = Find(name);
        if (layer < 0) throw ContentError("unknown layer in 'only': " + name);
        auto met = others.get<std::vector<std::string>>();
        for (int i = 0; i < Layers::Count; i++)
          if (std::find(met.begin(), met.end(), names[static_cast<size_t>(i)]) == met.end()) Set(layer, i, false);
      }
      for (auto& pair : json.at("apart")) {
        int a = Find(pair.at(0).get<std::string>()), b = Find(pair.at(1).get<std::string>());
        if (a < 0 || b < 0) throw ContentError("unknown layer in 'apart': " + pair.dump());
        Set(a, b, false);
      }
    });
  }
  int Find(std::string_view name) const {
    for (int i = 0; i < Layers::Count; i++)
      if (!name.empty() && names[static_cast<size_t>(i)] == name) return i;
    return -1;
  }
  // For layers 3 and 5, row 3 changes at bit 5 and row 5 at bit 3.
  void Set(int a, int b, bool meet) {
    auto set = [&](int row, int column) {
      uint32_t bit = 1u << column;
      uint32_t& bits = meets[static_cast<size_t>(row)];
      bits = meet ? bits | bit : bits & ~bit;
    };
    set(a, b);
    set(b, a);
  }
};
Table& TheTable() {
  static Table table;
  return table;
}
}  // namespace

int Layers::Number(std::string_view name) {
  int number = TheTable().Find(name);
  if (number < 0) Log::Error("no layer '" + std::string(name) + "'; did you mean '" + Nearest(name, Names()) + "'?");
  return number;
}
const std::string& Layers::Name(int layer) { return TheTable().names.at(static_cast<size_t>(layer)); }
std::vector<std::string> Layers::Names() {
  std::vector<std::string> names;
  for (const std::string& name : TheTable().names)
    if (!name.empty()) names.push_back(name);
  return names;
}
// Layers 2 and 5 give 4 | 32 = 36. An unknown name adds no bit.
int Layers::Mask(std::initializer_list<std::string_view> names) {
  int mask = 0;
  for (std::string_view name : names)
    if (int number = Number(name); number >= 0) mask |= static_cast<int>(1u << number);
  return mask;
}
// Both must lie from 0 to 31, so the -1 that Number gives for an unknown name must not come here.
bool Layers::Meet(int a, int b) { return (TheTable().meets[static_cast<size_t>(a)] >> b & 1) != 0; }
