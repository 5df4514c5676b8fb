/*
 * Keeps one integer in step with its text in the store, under the key made of prefix and
 * identifier.
 */
#include "game/data/progress/Component.h"

#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::Global::Data {

void Component::Save() const { Saved::SetText(Key(), Serialize()); }

void Component::Load(int unreadable) {
  if (HasData()) Deserialize(Saved::GetText(Key()), unreadable);
}

bool Component::HasData() const { return Saved::Has(Key()); }

void Component::ResetData() {
  // Removing the key, rather than saving 0, makes HasData() false, so a later Load() leaves the
  // state alone.
  state = 0;
  Saved::Remove(Key());
}

void Component::ChangeState(int val) {
  SetState(val);
  Save();
}

void Component::Deserialize(const std::string& data, int unreadable) { state = ParseInt(data).value_or(unreadable); }

}  // namespace Logic::Global::Data
