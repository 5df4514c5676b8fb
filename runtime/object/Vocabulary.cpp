#include "runtime/object/Vocabulary.h"

#include "runtime/Log.h"
#include "runtime/object/Type.h"

// The list is asked again for a name that is new: content may have come since.
bool Vocabulary::Has(std::string_view name) {
  if (name.empty() || known.contains(name)) return true;
  Guarded(kind.c_str(), [&] {
    for (std::string& each : list()) known.insert(std::move(each));
  });
  return known.contains(name);
}

std::string Vocabulary::Fault(std::string_view name) const {
  std::string nearest = Nearest(name, {known.begin(), known.end()});
  return "no " + kind + " '" + std::string(name) + "'" + (nearest.empty() ? "" : "; did you mean '" + nearest + "'?");
}

bool Vocabulary::Check(std::string_view name) {
  if (reported.contains(name)) return false;
  if (Has(name)) return true;
  reported.emplace(name);
  Log::Error(Fault(name));
  return false;
}
