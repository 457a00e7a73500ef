/*
 * Takes a destroyed component's recorded handlers off the event bus.
 */
#include "client/core/ListeningComponent.h"

void ListeningComponent::OnDestroy() { listening.RemoveAll(); }
