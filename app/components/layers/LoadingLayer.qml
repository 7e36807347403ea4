import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Blocks everything at once and without an end of its own. Layers.showLoadingOverlay opens it.
Layer {
    id: overlay

    dismissible: false
    barrierColor: "#47000000"
    fadeTime: 0
    anchors.centerIn: T.Overlay.overlay
    padding: 24

    background: Surface {
        color: AppColors.cardBackground
        radius: 16
        shadows: Shadow { color: AppColors.cardShadow; y: 8; blur: 24 }
    }
    contentItem: LoadingAnimation {
        size: 48
        Accessible.role: Accessible.Animation
        Accessible.name: Texts.translate("commonLoading")
    }
}
