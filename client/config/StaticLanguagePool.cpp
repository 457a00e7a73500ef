/*
 * Looks up a language by its id; null if the table lacks it.
 */
#include "client/config/StaticLanguagePool.h"

Ref<StaticLanguageVo> StaticLanguagePool::GetStaticDataVo(int id) { return First(&StaticLanguageVo::id, id); }
