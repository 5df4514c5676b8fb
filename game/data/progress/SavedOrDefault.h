#pragma once
#include "runtime/storage/Saved.h"

// A saved value; one that is missing begins with its default, which is saved at once.
inline int SavedOrDefault(const std::string& key, int byDefault) {
  if (!Saved::Has(key)) Saved::SetInt(key, byDefault);
  return Saved::GetInt(key);
}
