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
            Column {
                anchors.centerIn: parent
                width: Math.min(parent.width - 32, 420)
                spacing: 8

                Image {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 148
                    height: 148
                    source: "qrc:/assets/images/projects_header_cat.webp"
                    fillMode: Image.PreserveAspectFit
                    mipmap: true
                }
                Label {
                    width: parent.width
                    text: Texts.translate("comesLater")
                    size: 14
                    leading: 1.5
                    color: AppColors.textSecondary
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                }
            }
        }
    }
}
