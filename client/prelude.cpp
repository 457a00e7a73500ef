/*
 * Carries out the shared shortcuts for toasts, questions, requests and template instances.
 * Send<P>, and the Make<T> that takes no path, end in the detail functions here, where the
 * reflected type supplies the packet's fields or the template's path.
 */
#include "client/prelude.h"

#include "engine/reflect/Type.h"

void Tip(const std::string& text) { Panels().CreateTipsPanel(text, 0); }

void Confirm(const std::string& text, const Callback<void(Value)>& ok, const Value& param) {
    Panels().CreateConfirmPanel(text, ok, param, nullptr, {});
}

void detail::SendFilled(const Ref<BasePacket>& packet, std::initializer_list<Value> keys) {
    const Type& type = packet->GetType();
    // A request that adds nothing to another one has that one's keys.
    const Type* keyed = &type;
    while (keyed->Table()->fields.empty() && keyed->Base() != &TypeOf<BasePacket>()) keyed = keyed->Base();
    std::span<const Field> fields = keyed->Table()->fields;
    // Fewer keys than fields are fine: the remaining fields keep their values from construction.
    // One key too many throws before anything is written or sent.
    if (keys.size() > fields.size()) throw std::logic_error("too many keys for " + std::string(type.Name()));
    auto field = fields.begin();
    for (const Value& key : keys) {
        field->kind->write(field->In(*packet), key);
        ++field;
    }
    GameMain::Send(packet);
}

Ref<Node> Make(const std::string& path, const Ref<Node>& parent, const Vector3& position) {
    return Tools::CreateGameObject(path, parent, position, {1, 1, 1});
}

Ref<Node> detail::MakeFirstTemplate(const Type& type, const Ref<Node>& parent, const Vector3& position) {
    std::span<const RootedTemplate> templates = type.Table()->templates;
    if (templates.empty()) throw std::logic_error(std::string(type.Name()) + " names no template");
    return ::Make(templates.front().path, parent, position);
}
