import QtQuick
import Tessellane.Components

// The one text view: sizes may have fractions, and a line's height follows the size.
Text {
    property real size: 14
    // The distance of two lines as a multiple of the size; 0 leaves it to the font.
    property real leading: 0
    // Whether a line that is too long for its place becomes smaller before it is cut.
    property bool shrinks: false

    // In lines of a set height, Chinese letters would stand lower than Latin ones.
    readonly property real lift: leading > 0 && /[\u2E80-\uD7FF\uFF00-\uFFEF]/.test(text) ? 0.15 * size : 0

    Accessible.role: Accessible.StaticText
    color: AppColors.textPrimary
    font.pointSize: size * 0.75 // 72 points are 96 pixels
    fontSizeMode: shrinks ? Text.HorizontalFit : Text.FixedSize
    minimumPointSize: Math.ceil(size * 0.55)
    // A name with line breaks in it must not push aside what lies below.
    maximumLineCount: elide === Text.ElideRight && wrapMode === Text.NoWrap ? 1 : 2147483647
    lineHeightMode: leading > 0 ? Text.FixedHeight : Text.ProportionalHeight
    lineHeight: leading > 0 ? Math.round(size * leading) : 1 // so what lies below stands on whole pixels
    topPadding: padding - lift
    bottomPadding: padding + lift
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
    // An Arabic name stands where others stand. Only what fills several lines goes by its own script.
    horizontalAlignment: wrapMode === Text.NoWrap ? Text.AlignLeft : undefined
}
