import Tessellane.Components

// How a MainButton looks on a board.
ShadowPrimaryButton {
    required property MainButton main

    focus: true
    text: main.text
    icon.name: main.symbol
    loading: main.loading
    onClicked: main.clicked()
}
