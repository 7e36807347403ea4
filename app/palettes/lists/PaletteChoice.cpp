/*
 * Fetches the palette with an id and passes it on in picked, wrapped as a QVariant.
 */
#include "PaletteChoice.h"

#include "api/palettes/SharedPalettes.h"

void PaletteChoice::pick(qint64 id)
{
    m_picking->run([=, this] { return shared<SharedPalettes>().fetchPalette(id); },
                   [this](const SharedPalette &palette) { emit picked(QVariant::fromValue(palette)); });
}
