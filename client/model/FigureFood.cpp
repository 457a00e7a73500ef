/*
 * Looks up both values by item colour; colours other than 3 to 5 give zeros.
 */
#include "client/model/FigureFood.h"

FigureFood FigureFood::Of(int itemColor) {
    switch (itemColor) {
        case 3: return {15, 150};
        case 4: return {125, 1250};
        case 5: return {1000, 10000};
        default: return {};
    }
}
