import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Components
import Tessellane.Community

// A work in a row, with room for controls behind it.
RowLayout {
    id: line

    required property var artwork
    readonly property string title: artwork.title.trim() || Texts.translate("artworkUntitled")
    readonly property string details: [ArtworkLooks.sizeText(artwork), ArtworkLooks.colorText(artwork)]
                                          .filter(Boolean).join(" · ")
    // Who can see it, if not everybody.
    readonly property string status: artwork.status === "normal" ? "" : ArtworkLooks.statusText(artwork.status)
    readonly property string spokenDetails: [status, details].filter(Boolean).join(" · ")

    spacing: 12

    ArtworkCover {
        Layout.preferredWidth: 56
        Layout.preferredHeight: 56
        radius: 10
        artwork: line.artwork
    }
    ColumnLayout {
        spacing: 3

        Label {
            Layout.fillWidth: true
            text: line.title
            font.weight: 600
            wrapMode: Text.Wrap
            maximumLineCount: badge.visible ? 1 : 2
            elide: Text.ElideRight
        }
        Flow {
            Layout.fillWidth: true
            spacing: 6

            Badge {
                id: badge
                visible: text !== ""
                text: line.status
                tone: ArtworkLooks.statusColor(line.artwork.status)
            }
            Label {
                width: Math.min(implicitWidth, parent.width)
                height: badge.visible ? badge.height : implicitHeight // their words stand on one line
                text: line.details
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
    }
}
