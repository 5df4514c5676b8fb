#pragma once
#include <filesystem>
#include <optional>
#include <string>

// Whole files that must never be found half written.
class SaveFile {
 public:
  // Written beside the old file and then renamed over it; folders are made. Throws, and then the old one still stands.
  static void Write(const std::filesystem::path& file, const std::string& bytes);
  // Nothing when there is no such file.
  static std::optional<std::string> Read(const std::filesystem::path& file);

  // Bytes in the pixels of a square PNG picture: their count as four bytes, the lowest first, then they themselves;
  // each pixel holds four, as alpha, red, green and blue. Both throw what can't be packed or unpacked.
  static std::string Pack(const std::string& bytes);
  static std::string Unpack(const std::string& png);
};

// As 32 lower-case hexadecimal digits.
std::string Md5(const std::string& bytes);
