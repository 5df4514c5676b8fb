#pragma once
#include <filesystem>
#include <optional>
#include <string>

// Whole files that must never be found half written.
class Files {
 public:
  // Written beside the old file and then renamed over it; folders are made. Throws std::runtime_error, and then the old one still stands.
  static void Write(const std::filesystem::path& file, const std::string& bytes);
  // Nothing when there is no such file.
  static std::optional<std::string> Read(const std::filesystem::path& file);
};

// As 32 lower-case hexadecimal digits.
std::string Md5(const std::string& bytes);
