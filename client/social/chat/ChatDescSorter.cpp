/*
 * Cuts a chat message into text and emote pieces and flows them into lines. AddLabels fills
 * `result` and `vos`, which share their indexes; GetSize then measures with the hidden label,
 * while Initialize makes the nodes. Both go through Fit to the same LineUp, so a measured height
 * can stand for the built one. Except may come between AddLabels and GetSize to drop emotes the
 * player lacks.
 */
#include "client/social/chat/ChatDescSorter.h"

#include "client/config/StaticBiaoQingPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/core/constants/ChatDefine.h"
#include "client/core/forms/AITool.h"
#include "client/model/ChatModel.h"
#include "client/prelude.h"

namespace {
/// Lines break between labels only.
constexpr int labelLength = 20;

struct Flow {
    struct Place {
        Vector2 corner;  // lower left
        bool fits = true;
    };
    std::vector<Place> places;
    Vector2 size;
};

/// Puts pieces of these sizes into lines, each as high as its highest piece. One that is wider than a line is left
/// out, though it ends the line before it.
Flow LineUp(const std::vector<Vector2>& sizes, float width, Pivot pivot) {
    Flow flow;
    float x = 0, lineHeight = 0;
    size_t lineStart = 0;
    bool broken = false;
    auto endLine = [&] {
        for (; lineStart < flow.places.size(); ++lineStart) flow.places[lineStart].corner.y = -flow.size.y;
    };
    for (const Vector2& size : sizes) {
        if (x + size.x > width) {
            endLine();
            x = lineHeight = 0;
            broken = true;
        }
        // A piece that is too wide still gets a place, since Fit looks places up by the index of
        // the widget. It adds neither width nor height.
        flow.places.push_back({{x, 0}, x + size.x <= width});
        if (!flow.places.back().fits) continue;
        // The total grows by the difference alone: a piece 20 high and then one 30 high add 20 and
        // 10.
        if (size.y > lineHeight) {
            flow.size.y += size.y - lineHeight;
            lineHeight = size.y;
        }
        x += size.x;
        flow.size.x = std::max(flow.size.x, x);
    }
    endLine();
    // The lines move together by one amount. With a width of 300 and a widest line of 180 that is
    // 120, so the widest line touches the right edge.
    if (pivot == Pivot::Right)
        for (Flow::Place& place : flow.places) place.corner.x += width - (broken ? flow.size.x : x);
    return flow;
}

/// Chinese breaks anywhere.
bool IsLatin(char byte) { return byte > ' ' && byte <= '~'; }

Vector2 SizeOf(const Ref<Widget>& widget) {
    return {static_cast<float>(widget->Width()), static_cast<float>(widget->Height())};
}
}

// ---- what the message says

Ref<List<std::string>> ChatDescSorter::InvitationOf(Ref<ChatVo> message) {
    // The mark has to stand at the very start, and a '#' must follow somewhere, or the message is
    // ordinary text.
    if (message->msg.rfind("groupyaoqing", 0) != 0 || message->msg.find('#') == std::string::npos) return nullptr;
    Ref<List<std::string>> parts = NewList();
    for (std::string& part : Text::Split(message->msg, "#")) parts->Add(std::move(part));
    return parts;
}

std::string ChatDescSorter::GetString() {
    Ref<List<std::string>> invitation = InvitationOf(chatVo);
    // Markup is switched on for invitations alone, so marks typed into any other message appear as
    // plain characters.
    supportEncoding = static_cast<bool>(invitation);
    std::string text = chatVo->msg;
    if (invitation)
        text = invitation->Count() == 3 ? Tr("dishisanpi0004", "[u]" + Literal(invitation->At(1)) + "[/u]") : "";

    // A sorter can be used for many messages, so a normal one clears the outline that an equipment
    // message left.
    if (chatVo->msgType == ChatDefine::MSG_TYPE_NORMAL) effectStyle = Label::Effect::None;
    if (chatVo->msgType != ChatDefine::MSG_TYPE_EQUIP) return text;
    int id = 0;
    Ref<StaticEquipVo> equip;
    // An equipment message carries just the id. Text that is no number, or an id without an entry
    // in the table, is shown as it came.
    if (Number::TryInt(chatVo->msg, id)) equip = Tables().staticEquipPool->GetStaticDataVo(id);
    if (!equip) return text;
    color = AITool::GetRareColor(equip->color);
    effectStyle = Label::Effect::Outline;
    return "[" + equip->name + " R." + std::to_string(equip->zhuangdeng) + "]";
}

// ---- its pieces

/// A bracket ends at the next one of either kind. Those that name no emote belong to the text around them.
void ChatDescSorter::AddLabels(Ref<ChatVo> message) {
    chatVo = message;
    result->Clear();
    vos->Clear();
    std::string text, bracket;
    for (char character : GetString()) {
        if (bracket.empty() && character != '[') {
            text += character;
            continue;
        }
        bool ends = !bracket.empty() && (character == ']' || character == '[');
        bracket += character;
        if (!ends) continue;
        // With "Hi [a][b" and an emote "[a]", the pieces become "Hi ", "[a]" and "[b". The bracket
        // left open at the end joins the text after the loop.
        if (Ref<StaticBiaoQingVo> emote = Tables().staticBiaoQingPool->GetStaticDataVoByChatString(bracket)) {
            if (!text.empty()) AddPiece(std::exchange(text, ""), nullptr);
            AddPiece(bracket, emote);
        } else {
            text += bracket;
        }
        bracket.clear();
    }
    text += bracket;
    // An empty message still yields one empty piece, so `result` has at least one entry after
    // this.
    if (!text.empty() || result->IsEmpty()) AddPiece(text, nullptr);
}

// The only place that adds pieces; it keeps both lists equally long. A null emote marks a text.
void ChatDescSorter::AddPiece(std::string text, Ref<StaticBiaoQingVo> emote) {
    result->Add(text);
    vos->Add(emote);
}

std::string ChatDescSorter::Except(Ref<List<int>> unlocked) {
    std::string left;
    // Going backwards keeps the indexes still to be visited valid after RemoveAt, and is why the
    // text is put together from its end. The pieces go too, so a later GetSize measures what is
    // left.
    for (int i = result->Count() - 1; i >= 0; --i) {
        Ref<StaticBiaoQingVo> emote = vos->At(i);
        if (emote && !emote->free && !unlocked->Contains(emote->id)) {
            result->RemoveAt(i);
            vos->RemoveAt(i);
        } else {
            left = result->At(i) + left;
        }
    }
    return left;
}

Ref<List<std::string>> ChatDescSorter::LabelsOf(std::string text) {
    Ref<List<std::string>> labels = NewList();
    int start = 0, length = Text::Length(text);
    do {
        int end = start + labelLength;
        // Half a mark would be shown as text.
        for (std::string_view mark : {"[u]", "[/u]", "[[/s]"}) {
            // Looks for a mark that begins before the cut and ends behind it. With a cut at 20, a
            // "[/u]" at 18 would reach 22, so the label ends at 18. A mark at the label's own
            // start does not move the cut, which would leave the label empty.
            int at = supportEncoding ? Text::IndexOf(text, mark, end - Text::Length(mark) + 1) : -1;
            if (at > start && at < end && at + Text::Length(mark) > end) end = at;
        }
        std::string label = Text::Sub(text, start, end - start);
        // A word whose rest or blank would start the next label belongs there as a whole.
        const size_t space = label.rfind(' ');
        // Zero at the end of the text, where the last word is complete and stays.
        const char next = end < length ? Text::Sub(text, end, 1)[0] : 0;
        if (space != std::string::npos && IsLatin(label.back()) && (next == ' ' || IsLatin(next)))
            label.resize(space + 1);
        labels->Add(label);
        start += Text::Length(labels->Last());  // one more when it ends in a surrogate pair
    } while (start < length);
    return labels;
}

// ---- its lines

void ChatDescSorter::StyleLabel() {
    tempLabel->Encoding(supportEncoding);
    tempLabel->SetEffect(effectStyle);
    tempLabel->TextColor(color);
}

// Makes no nodes: the hidden label takes each text in turn. It is styled first, because markup
// changes how wide a text comes out.
Vector2 ChatDescSorter::GetSize() {
    StyleLabel();
    Ref<List<Vector2>> sizes = NewList();
    for (int i = 0; i < result->Count(); ++i) {
        if (Ref<StaticBiaoQingVo> emote = vos->At(i)) {
            sizes->Add({static_cast<float>(emote->width), static_cast<float>(emote->height)});
            continue;
        }
        for (const std::string& text : *LabelsOf(result->At(i))) {
            tempLabel->SetText(text);
            sizes->Add(SizeOf(tempLabel));
        }
    }
    return size = Fit(sizes);
}

// Adds nodes below the inner container and removes none, so a second call would put a second set
// beside the first.
void ChatDescSorter::Initialize() {
    StyleLabel();
    Ref<Node> parent = containerInside->GetNode();
    RefList<Widget> widgets = NewList();
    for (int i = 0; i < result->Count(); ++i) {
        if (Ref<StaticBiaoQingVo> emote = vos->At(i)) {
            Ref<Node> figure = Make("Effects/BiaoQing/" + emote->icon, parent);
            // An emote whose figure cannot be made takes no room, and the following pieces close
            // up.
            if (!figure) continue;
            Ref<Widget> widget = figure->GetOrAdd<Widget>();
            // The size from the table is also the one GetSize counts with.
            widget->Size(emote->width, emote->height);
            widgets->Add(widget);
            continue;
        }
        for (const std::string& text : *LabelsOf(result->At(i))) {
            Ref<Label> label = Node::Copy(tempLabel->GetNode(), parent)->Get<Label>();
            label->SetText(text);
            label->GetNode()->Active(true);
            widgets->Add(label);
        }
    }
    size = Fit(widgets);
}

Vector2 ChatDescSorter::Fit(Ref<List<Vector2>> sizes) {
    std::vector<Vector2> all;
    for (const Vector2& one : *sizes) all.push_back(one);
    return LineUp(all, static_cast<float>(containerInside->Width()), pivot).size;
}

Vector2 ChatDescSorter::Fit(RefList<Widget> widgets) {
    std::vector<Vector2> sizes;
    for (const Ref<Widget>& widget : *widgets) sizes.push_back(SizeOf(widget));
    Flow flow = LineUp(sizes, static_cast<float>(containerInside->Width()), pivot);
    for (int i = 0; i < widgets->Count(); ++i) {
        Ref<Widget> widget = widgets->At(i);
        const Flow::Place& place = flow.places[i];
        // The node stands where the pivot is.
        Vector2 toCorner = widget->Middle() - sizes[i] * 0.5f;
        // A widget of 40 by 20 with a central pivot has its corner at (-20, -10) from the node.
        // For a corner at (100, -20) the node goes to (120, -10).
        widget->GetNode()->Position(place.corner - toCorner);
        widget->GetNode()->Active(place.fits);
    }
    int height = Number::ToInt(flow.size.y);
    containerOutside->Height(height);
    containerInside->Height(height);
    Vector3 inside = containerInside->GetNode()->Position();
    // Lines run from 0 downwards, so raising the container by half the height centres them: a
    // height of 40 then spans 20 to -20.
    containerInside->GetNode()->Position({inside.x, flow.size.y / 2, inside.z});
    return flow.size;
}
