import QtQuick
import Tessellane.Components

// Stands above a field.
Label {
    id: label

    property ColorScheme scheme: AppColors
    // Written like the title of a part of the page.
    property bool isTitle: false
    property bool isRequired: false
    property bool isFocused: false
    property bool isInvalid: false

    visible: text !== ""
    leftPadding: isRequired ? 10 : 0
    size: isTitle ? 14 : 12
    font.weight: isTitle ? 700 : 400
    color: isInvalid ? scheme.danger
        : isTitle ? scheme.textPrimary
        : isFocused ? scheme.accent : scheme.textSecondary

    LaterView {
        visible: label.isRequired
        sourceComponent: Label { text: "*"; size: label.size; font.weight: 700; color: label.scheme.danger }
    }

    states: State {
        when: label.Ground.onBoard
        PropertyChanges {
            target: label
            size: 11
            font { weight: 900; letterSpacing: 0.8; capitalization: Font.AllUppercase }
            color: isInvalid ? BlockColors.errorInk : BlockColors.softInk
        }
    }
}
