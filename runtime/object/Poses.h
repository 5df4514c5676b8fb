#pragma once
#include <cstdint>

// Of all transforms together.
struct Poses {
  static inline uint64_t changes = 0;  // grows whenever one may have moved since it was last read
};
