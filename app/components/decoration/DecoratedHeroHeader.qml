import QtQuick
import Tessellane.Components

// A large title with the stroke of a marker below and, beside it, room for a sticker.
Item {
    id: header

    default property alias sticker: stickers.data
    property alias title: titleLabel.text
    property alias subtitle: subtitleLabel.text
    readonly property bool isLarge: Metrics.width >= 900
    readonly property real titleWidth: Math.ceil(wholeTitle.implicitWidth)
    readonly property real stickerRoom: stickers.width > 0 ? stickers.width + 6 : 0

    implicitWidth: Math.max(titleWidth + stickerRoom, subtitleLabel.visible ? subtitleLabel.implicitWidth : 0)
    implicitHeight: subtitleLabel.visible ? subtitleLabel.y + subtitleLabel.height : bar.y + bar.height

    // The label's own implicitWidth changes as it shrinks.
    Text { id: wholeTitle; visible: false; text: titleLabel.text; textFormat: Text.PlainText; font: titleLabel.font }
    Label {
        id: titleLabel
        width: Math.min(header.titleWidth, header.width - header.stickerRoom)
        size: header.isLarge ? 32 : 26
        font { weight: 900; letterSpacing: 0.6 }
        elide: Text.ElideRight
        shrinks: true
        Accessible.role: Accessible.Heading
    }
    HighlightBar {
        id: bar
        y: titleLabel.height + 4
        width: titleLabel.width
    }
    Row {
        id: stickers
        x: titleLabel.width + 6
        y: 3
    }
    Label {
        id: subtitleLabel
        y: bar.y + bar.height + 7
        width: parent.width
        visible: text !== ""
        size: header.isLarge ? 14 : 12.5
        font.weight: 600
        leading: 1.35
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
    }
}
