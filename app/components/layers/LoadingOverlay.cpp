/*
 * Opens a loading layer when constructed and closes it on dismiss. When the view reports that the
 * user gave up, the flag is set first, so receivers of givenUp and waitFor find it.
 */
#include "LoadingOverlay.h"

#include "components/layers/Layers.h"

LoadingOverlay::LoadingOverlay(Layers &layers, User user, const QString &textKey)
    : m_view(
        layers.open("Tessellane.Components/LoadingLayer", {{"mayGiveUp", user == MayGiveUp}, {"textKey", textKey}}))
{
    if (m_view)
        connect(m_view, SIGNAL(givenUp()), this, SLOT(giveUp()));
}

void LoadingOverlay::giveUp()
{
    m_isGivenUp = true;
    dismiss();
    emit givenUp();
}

void LoadingOverlay::dismiss()
{
    if (m_view)
        QMetaObject::invokeMethod(m_view, "close");
    // Forgotten at once, so the dismiss in the destructor does nothing more.
    m_view.clear();
}
