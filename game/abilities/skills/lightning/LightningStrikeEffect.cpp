/*
 * Draws a bolt that is taken from a pool and given back. TriggerAnimation starts the bolt scripts,
 * stores the course of the first line in pathDrawer, and lets a tween redraw the lines up to a
 * growing share of it. Line widths are scaled from those noted at creation, and the anchors'
 * parents are restored on return to the pool.
 */
#include "game/abilities/skills/lightning/LightningStrikeEffect.h"

#include "game/abilities/skills/lightning/LineRendererNormalizedPathDrawer.h"
#include "game/combat/rays/LightningBolt.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/graphics/renderers/LineRenderer.h"

void LightningStrikeEffect::OnCreated() {
  RememberParent(Start, "start");
  RememberParent(End, "end");
  // A negative endWidth stands for the start width: 0.5 and -1 are noted as 0.5 and 0.5.
  for (const Ref<LineRenderer>& line : renderers)
    if (line) authored.push_back({line, line->width, line->endWidth < 0 ? line->width : line->endWidth});
}

void LightningStrikeEffect::RememberParent(Ref<Transform>& anchor, const char* name) {
  // The anchor is captured by reference, so restoring works on what Start or End holds by then,
  // and makes a new one if it is gone.
  cache.CacheValue(anchor->Parent(), [&anchor, name](Ref<Transform> parent) {
    if (!anchor) anchor = SceneObject::Create(name).transform;
    anchor->SetParent(parent);
  });
}

void LightningStrikeEffect::InitOnGotFromPool() {
  UpdateLinesWidth(linesWidth);
  UpdateAnimationMode(AutoAnimation);
  Got();
}

void LightningStrikeEffect::DisposeOnReturnedToPool() {
  // Otherwise the tween could go on drawing on a pooled bolt.
  growth.Kill();
  cache.Restore();
  Returned();
}

void LightningStrikeEffect::OnFrame() {
  if (!Start || !End || Distance(Vector2(Start->Position()), Vector2(End->Position())) > MaxConnectedDistance)
    ObjectPools::Return(object);
}

void LightningStrikeEffect::UpdateLinesWidth(float widthMultiplier) {
  for (const auto& [line, width, endWidth] : authored) {
    if (!line) continue;
    // Scales the authored width, not the current one, so repeated calls don't multiply up: 0.5 at
    // factor 0.7 stays 0.35.
    line->width = width * widthMultiplier;
    line->endWidth = endWidth * widthMultiplier;
  }
}

void LightningStrikeEffect::UpdateAnimationMode(bool isAutoAnimation) {
  for (const Ref<LightningBolt>& bolt : lightningBoltScript)
    if (bolt) bolt->ManualMode = !isAutoAnimation;
}

void LightningStrikeEffect::TriggerAnimation() {
  for (const Ref<LightningBolt>& bolt : lightningBoltScript) {
    if (!bolt) continue;
    bolt->StartObject = Start;  // an anchor may have been replaced
    bolt->EndObject = End;
    bolt->Trigger();
  }
  // Has to come after the triggers and before Draw, which overwrites the points of this very line.
  if (const AuthoredLine* first = FirstLine()) pathDrawer->Init(*first->line);
  growth.Kill();
  if (DrawPathDuration <= 0) return;
  Draw(0);
  growth = AsScaled(TweenValue(0.0f, 1, DrawPathDuration, [this](float share) { Draw(share); }).Owner(this),
                    &PauseStack::GetSlowmoInverceScaler);
}

void LightningStrikeEffect::Draw(float share) {
  for (const Ref<LineRenderer>& line : renderers) pathDrawer->DrawLine(share, line);
}

std::vector<Vector3> LightningStrikeEffect::DrawPath() const { return pathDrawer->Path(); }

auto LightningStrikeEffect::LigthningWidthCurve() const -> WidthCurve {
  const AuthoredLine* first = FirstLine();
  if (!first) return {};
  // Holds copies of the widths, so the curve outlasts the effect's return to the pool. From 0.6 to
  // 0.2 it gives 0.4 halfway.
  return [from = first->width, to = first->endWidth](float share) { return Lerp(from, to, share); };
}

auto LightningStrikeEffect::FirstLine() const -> const AuthoredLine* {
  auto first = std::ranges::find_if(authored, [](const AuthoredLine& one) { return static_cast<bool>(one.line); });
  return first == authored.end() ? nullptr : &*first;
}
