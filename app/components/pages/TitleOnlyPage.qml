import QtQuick
import Tessellane.Components

// Stands for a page that has not been built yet. A section lies in the frame, which leads on from it; any other page
// needs a way back.
Loader {
    id: page

    property string titleKey
    property bool isSection: false

    sourceComponent: isSection ? heading : bar

    Component {
        id: heading

        Item {
            SectionTitle {
                x: 24
                y: 24
                width: parent.width - 48
                text: Texts.translate(page.titleKey)
            }
            Loader { anchors.fill: parent; sourceComponent: comesLater }
        }
    }
    Component {
        id: bar

        Page {
            title: Texts.translate(page.titleKey)

            Loader { anchors.fill: parent; sourceComponent: comesLater }
        }
    }
    Component {
        id: comesLater

        Item {
            PictureMessage {
                anchors.centerIn: parent
                width: Math.min(parent.width - 32, 420)
                picture: "projects_header_cat"
                message: Texts.translate("comesLater")
            }
        }
    }
}
