#include "LoadingOverlay.h"

#include "components/layers/Layers.h"

LoadingOverlay::LoadingOverlay(Layers &layers)
    : m_view(layers.open("Tessellane.Components/LoadingLayer"))
{
}

void LoadingOverlay::dismiss()
{
    if (m_view)
        QMetaObject::invokeMethod(m_view, "close");
    m_view.clear();
}
