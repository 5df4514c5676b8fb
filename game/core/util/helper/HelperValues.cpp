/*
 * Gathers helpers for plain values: copying fields between components, weighted draws, time texts,
 * rounding, and checks of mail addresses and passwords. The mail check cuts both sides of the @ at
 * their dots and judges each run by its length and bytes. An empty run fails, so a leading,
 * trailing or doubled dot is refused.
 */
#include <numeric>

#include "game/core/util/helper/Helper.h"
#include "runtime/calendar/TimeSpan.h"
#include "runtime/text/Format.h"

namespace {
// There is at least one run, and "a..b" gives "a", "" and "b". The views point into the text,
// which must outlive them.
std::vector<std::string_view> SplitAtDots(std::string_view text) {
  std::vector<std::string_view> runs;
  for (size_t dot; (dot = text.find('.')) != text.npos; text.remove_prefix(dot + 1))
    runs.push_back(text.substr(0, dot));
  runs.push_back(text);
  return runs;
}

// Of so many bytes at least and at most, which all pass.
template <class Test>
bool IsRunOf(std::string_view run, size_t least, size_t most, Test test) {
  return run.size() >= least && run.size() <= most &&
         std::all_of(run.begin(), run.end(), [&](char byte) { return test(static_cast<unsigned char>(byte)); });
}

// Letters of any script, digits, the underscore and these signs.
bool IsWordWith(std::string_view signs, std::string_view run) {
  return IsRunOf(run, 1, run.npos, [&](unsigned char byte) {
    // Bytes from 0x80 on belong to multi-byte UTF-8 characters and pass without a closer look.
    return byte >= 0x80 || std::isalnum(byte) || byte == '_' || Contains(signs, static_cast<char>(byte));
  });
}

bool IsMailHost(std::string_view host) {
  std::vector<std::string_view> labels = SplitAtDots(host);
  auto isNumber = [](std::string_view label) { return IsRunOf(label, 1, 3, ::isdigit); };
  if (labels.size() == 4 && std::all_of(labels.begin(), labels.end(), isNumber)) return true;
  // A named host needs two labels or more, the last of two to four letters, so "localhost" fails.
  return labels.size() >= 2 && IsRunOf(labels.back(), 2, 4, ::isalpha) &&
         std::all_of(labels.begin(), labels.end(), [](std::string_view label) { return IsWordWith("-", label); });
}
}  // namespace

void Helper::CopyComponent(Component& original, Component& destComp, const std::vector<std::string>& fieldForCopy) {
  for (const Field& field : original.GetType().Fields(original)) {
    // An empty list of names means every field.
    if (!fieldForCopy.empty() && !Contains(fieldForCopy, field.name)) continue;
    const Field* counterpart = destComp.GetType().FindField(destComp, field.name);
    // A field without a counterpart of the same name and type is skipped, so the two components
    // may differ in type.
    if (counterpart && counterpart->type == field.type) field.type->Copy(counterpart->In(destComp), field.In(original));
  }
  destComp.OnFieldsWritten();
}

// Each index is drawn against the weight still left from it onwards. For {2, 0, 3} index 0 has 2
// chances in 5, index 1 is passed over without a draw, and index 2 takes the rest. An empty list
// gives 0, so check for that before using the result.
int Helper::GetRandomWeightedIndex(const std::vector<int>& weights) {
  int last = std::max(static_cast<int>(weights.size()) - 1, 0);
  int remaining = std::accumulate(weights.begin(), weights.end(), 0);
  for (int i = 0; i < last; i++) {
    int weight = weights[static_cast<size_t>(i)];
    if (weight > 0 && Random::Shared().Range(0, remaining) < weight) return i;
    remaining -= weight;
  }
  return last;
}

std::string Helper::FormatShortTimespanString(TimeSpan raw) {
  // Only the two largest units are shown: 1 day, 5 hours and 30 minutes become "1d 5 h".
  if (raw.Days() > 0) return Format("{0}d {1} h", raw.Days(), raw.Hours());
  if (raw.Hours() < 1) return Format("{0}m {1} s", raw.Minutes(), raw.Seconds());
  return Format("{0}h {1} m", raw.Hours(), raw.Minutes());
}

int Helper::GetSDKVersion() {
#ifdef __ANDROID__
  // A failed query gives a negative level, which is reported as 0.
  return std::max(android_get_device_api_level(), 0);
#else
  return 0;
#endif
}

bool Helper::Net::IsEmailValid(const std::string& email) {
  std::string_view address = email;
  // This is the first @; a second one ends up in the host, where no label allows it.
  size_t at = address.find('@');
  if (at == address.npos) return false;
  for (std::string_view run : SplitAtDots(address.substr(0, at)))
    if (!IsWordWith("!#$%&'*+-/=?^`{|}~", run)) return false;
  return IsMailHost(address.substr(at + 1));
}

// Letters count, not their bytes.
bool Helper::Net::IsPasswordValid(const std::string& password) {
  // UTF-8 continuation bytes have the form 10xxxxxx and are left out, so at least six characters
  // are needed.
  return std::count_if(password.begin(), password.end(), [](char byte) { return (byte & 0xc0) != 0x80; }) > 5;
}

int Helper::Math::RoundToMultiple(float val, int multiple) {
  float step = static_cast<float>(multiple), rest = std::fmod(val, step);
  // A positive value goes up to the next multiple: for 7 and 5 the rest is 2, and 5 - 2 + 7 = 10.
  // An exact multiple stays.
  return rest == 0 ? static_cast<int>(val) : RoundToInt(step - rest + val);
}
