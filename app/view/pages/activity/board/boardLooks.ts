interface Place {
  top: number
  left: number
}

/** What the boards of wishes and of greetings do apart. */
export const boardLooks = {
  wish: {
    card: '/wishActivityDetail',
    editor: '/wishActivityEdit',
    color: '#4A4640',
    sky: 'linear-gradient(#1f2b4d, #5a4f7d 60%, #d99a7e)',
    wordColor: '#000',
    wordAlign: 'left',
    slots: [
      { top: 200, left: 100 },
      { top: 300, left: 200 },
      { top: 150, left: 20 },
      { top: 350, left: 20 },
      { top: 150, left: 200 },
    ] as Place[],
  },
  women: {
    card: '/womenActivityDetail',
    editor: '/womenActivityEdit',
    color: '#EB596D',
    sky: 'linear-gradient(#f6a5b1, #fbd3cf 60%, #fff1ea)',
    wordColor: '#fff',
    wordAlign: 'center',
    slots: [
      { top: 200, left: 30 },
      { top: 170, left: 220 },
      { top: 370, left: 180 },
    ] as Place[],
  },
} as const
