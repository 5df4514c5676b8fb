#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/object/Fields.h"

// The 32 layers of objects, by name and number, and which of them touch each other. content/Layers.json names them.
class Layers {
 public:
  static constexpr int Count = 32;

  static int Number(std::string_view name);  // one that is not there is logged, and gives -1
  static const std::string& Name(int layer);
  static std::vector<std::string> Names();
  // The bits of these layers, for queries and cameras.
  static int Mask(std::initializer_list<std::string_view> names);

  static bool Meet(int a, int b);
};

// A choice of layers as a field: content gives a list of names, or the number.
struct LayerMask {
  int bits = 0;
  RECORD(bits)
  constexpr operator int() const { return bits; }
  constexpr bool Has(int layer) const { return (static_cast<unsigned>(bits) >> layer & 1) != 0; }
};
