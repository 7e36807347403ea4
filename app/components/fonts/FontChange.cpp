#include "FontChange.h"

#include <private/qfont_p.h>
#include <private/qfontengine_p.h>

void changeFonts(const std::function<void()> &change)
{
    // The toolkit lets go of all fonts then. Those that a window still draws with would be deleted by the thread that
    // draws, behind the back of this one, which uses parts of them again. So they stay, at little cost.
    for (const QFontCache::Engine &font : std::as_const(QFontCache::instance()->engineCache))
        font.data->ref.ref();
    change();
}
