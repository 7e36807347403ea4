import QtQuick
import Tessellane.Components

// Warm paper with a faint grid of dots, behind the content of a page that says `Ground.isPaper: true`. In the dark
// theme a light shines on it.
Rectangle {
    gradient: Gradient {
        GradientStop { position: 0; color: AppColors.pageBackground }
        GradientStop { position: 1; color: Theme.shade("#FBF0E2", "#1B1620") }
    }

    Glow {
        x: 0.88 * parent.width - width / 2
        y: 40 - height / 2
        width: 480
        height: width
        color: "#14A18BFF"
        opacity: 1 - Theme.decoration
    }

    DotGrid {
        anchors.fill: parent
        color: Theme.shade("#0D6E4F2F", "#09FFFFFF")
    }
}
