/*
 * Reads the round out of an event's "kind|number" text, giving 0 for any other kind or a malformed
 * text, and puts a round number on a banner effect made under a given node.
 */
#include "client/battle/replay/BattleRound.h"

#include "client/prelude.h"

int BattleRound::Of(Value event, int battleType) {
    const std::vector<std::string> fields = Text::Split(event.ToText(), "|");
    int number = 0;
    return fields.size() == 2 && fields[0] == std::to_string(battleType) && Number::TryInt(fields[1], number) ? number
                                                                                                              : 0;
}

void BattleRound::ShowBanner(Ref<Node> parent, int number) {
    if (Ref<Node> banner = Make("Effects/Round/Round", parent))
        banner->GetFirstBelow<Label>()->SetText(std::to_string(number));
}
