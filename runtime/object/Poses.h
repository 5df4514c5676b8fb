#pragma once
#include <array>
#include <cstdint>

class Transform;

// Of all transforms together.
struct Poses {
  static inline uint64_t changes = 0;  // grows whenever one may have moved since it was last read

  // The last few that did, each at the remainder of its number.
  static constexpr size_t known = 16;
  static inline std::array<const Transform*, known> last{};

  static void Note(const Transform& moved) { last[changes++ % known] = &moved; }
  // For one that goes: nobody may look for it among the last.
  static void Forget() { changes += known + 1; }
};
