/*
 * Creates the task record at construction, so that task is not null before the first message.
 */
#include "client/model/JueXingModel.h"

#include "client/model/Active7Vo.h"

JueXingModel::JueXingModel() : task(New<Active7Vo>()) {}
