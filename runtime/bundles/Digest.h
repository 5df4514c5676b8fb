#pragma once
#include <optional>
#include <string>
#include <string_view>

// 128 bits that stand for some bytes. One that is all zero stands for nothing.
class Digest {
 public:
  static Digest Of(const std::string& bytes);
  // Of 32 hexadecimal digits, blanks around them allowed.
  static std::optional<Digest> Parse(std::string_view text);

  bool IsValid() const { return *this != Digest(); }
  const std::string& ToText() const { return digits; }
  bool operator==(const Digest&) const = default;

 private:
  std::string digits = std::string(32, '0');
};
