#pragma once
#include <string>

// The text with one stretch of it replaced. An index below 0, or a value that does not occur, changes nothing.

inline std::string RemoveInsert(std::string source, int index, const std::string& remove, const std::string& insert) {
  if (index >= 0) source.replace(static_cast<size_t>(index), remove.size(), insert);
  return source;
}
inline std::string ReplaceFirst(const std::string& source, const std::string& oldValue, const std::string& newValue) {
  return RemoveInsert(source, static_cast<int>(source.find(oldValue)), oldValue, newValue);
}
inline std::string ReplaceLast(const std::string& source, const std::string& oldValue, const std::string& newValue) {
  return RemoveInsert(source, static_cast<int>(source.rfind(oldValue)), oldValue, newValue);
}
inline std::string ReplaceAt(const std::string& source, int index, const std::string& newValue) {
  return RemoveInsert(source, index, newValue, newValue);
}
